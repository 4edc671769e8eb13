/*
 * Draws two illustrations as groups of SVG shapes and registers them as an effect of the import.
 * Later shapes are painted over earlier ones, so the order within a group matters: the pale disc
 * comes first, the small badges last.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Path, Rect } from '@/ui/media/svg';

const green = '#14BE4B';
/**
 * Spread into the line shapes for rounded ends and corners. `as const` keeps the literal types; as
 * plain strings the values wouldn't fit props that accept just certain words.
 */
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A phone and the card that doesn't belong to it. */
const abnormal_sim = (
  <>
    <Circle cx="60" cy="60" fill="#EAF8EE" r="52" />
    <Rect fill="#fff" height="68" rx="8" stroke="#C8D2DC" strokeWidth="2" width="40" x="28" y="26" />
    <Path d="M43 86h10" stroke="#C8D2DC" strokeWidth="3" {...round} />
    <Path d="M36 42h24M36 51h16" stroke="#DCE1E8" strokeWidth="4" {...round} />
    <Path d="M62 50h20l12 12v26a5 5 0 0 1-5 5H62a5 5 0 0 1-5-5V55a5 5 0 0 1 5-5z" fill={green} />
    <Rect fill="#fff" height="18" rx="3" width="21" x="65" y="67" />
    <Path d="M75.500 67v18M65 76h21" stroke={green} strokeWidth="2" {...round} />
    <Circle cx="93" cy="45" fill="#FF9F43" r="11" />
    <Path d="M93 39v7M93 50.500v.5" stroke="#fff" strokeWidth="3" {...round} />
  </>
);

/** A badge that has just been made out. */
const register_success_page_bg = (
  <>
    <Circle cx="60" cy="58" fill="#EAF8EE" r="50" />
    <Path d="M52 12h16v18H52z" fill="#CDEFD6" />
    <Rect fill="#fff" height="72" rx="8" stroke="#C8D2DC" strokeWidth="2" width="56" x="32" y="28" />
    <Path d="M53 35h14" stroke="#C8D2DC" strokeWidth="4" {...round} />
    <Circle cx="60" cy="55" fill="#74D486" r="9" />
    <Path d="M44 80a16 13 0 0 1 32 0z" fill="#74D486" />
    <Path d="M46 90h28" stroke="#DCE1E8" strokeWidth="4" {...round} />
    <Circle cx="88" cy="92" fill={green} r="14" stroke="#fff" strokeWidth="3" />
    <Path d="M82 92.500l4.500 4.500 8-8.500" stroke="#fff" strokeWidth="3.500" {...round} />
  </>
);

// The shorthand keys make the constants' names the names of the pictures, so renaming a constant
// renames its picture.
addPictures({ abnormal_sim, register_success_page_bg });
