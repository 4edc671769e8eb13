#!/bin/sh
# Every `*.bench.tsx` beside the code, and every script in this folder. `npm run bench -- src/wallet` runs only those.
set -eu
cd "$(dirname "$0")/../.."
npx jest --config scripts/bench/jest.config.js --silent "$@"
[ $# -gt 0 ] || for script in scripts/bench/*.*ts; do npx tsx "$script"; done
