#!/bin/sh
# The script packages of all three platforms, as a release would carry them.
set -eu
cd "$(dirname "$0")/.."
export EXPO_OFFLINE=1 EXPO_NO_TELEMETRY=1
exec npx expo export --platform web --platform android --platform ios "$@"
