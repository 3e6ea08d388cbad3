#!/usr/bin/env bash
# Composes the window icon and the Windows program icon from a champion's portrait. Needs ImageMagick.
set -euo pipefail
cd "$(dirname "$0")/.."
tile='roundrectangle 8,8 247,247 52,52'
convert -size 256x256 radial-gradient:'#9fe3fa-#1f86e8' \
  \( content/icons/champions/viking.png -trim +repage -resize 226x226 \) -gravity south -geometry +0+4 -composite \
  \( -size 256x256 xc:black -fill white -draw "$tile" -alpha off \) -geometry +0+0 -compose CopyOpacity -composite \
  -compose Over -fill none -stroke '#16243d' -strokewidth 10 -draw "$tile" -depth 8 -strip PNG32:content/window_icon.png
convert content/window_icon.png -define icon:auto-resize=256,48,32,16 src/Vask/Vask.ico

# A macOS icon file holds the PNG after two headers, each of a name and a length.
length() { printf "\\x$(printf %08x "$1" | sed 's/../&\\x/g;s/\\x$//')"; }
size=$(wc -c <content/window_icon.png)
{ printf icns; length $((size + 16)); printf ic08; length $((size + 8)); cat content/window_icon.png; } >src/Vask/Mac/Vask.icns
