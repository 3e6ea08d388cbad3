#!/bin/sh
# Adds Vask to your desktop's menu of applications. Run it again after moving this folder.
set -e
folder=$(cd "$(dirname "$0")" && pwd)
menu=${XDG_DATA_HOME:-$HOME/.local/share}/applications
mkdir -p "$menu"
cat >"$menu/Vask.desktop" <<END
[Desktop Entry]
Type=Application
Name=Vask
Comment=Lead a crowd of warriors from the Stone Age to space
Exec="$folder/Vask"
Icon=$folder/content/window_icon.png
StartupWMClass=Vask
Categories=Game;ArcadeGame;
END
echo "Added to $menu"
