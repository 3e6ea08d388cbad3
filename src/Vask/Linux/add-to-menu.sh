#!/bin/sh
# Adds Vask to your desktop's menu of applications. Run it again after moving this folder.
set -e
folder=$(cd "$(dirname "$0")" && pwd)
menu=${XDG_DATA_HOME:-$HOME/.local/share}/applications
mkdir -p "$menu"
# In Exec, %% stands for %. Some desktops look for the program before they read that, so it begins with env.
cat >"$menu/Vask.desktop" <<END
[Desktop Entry]
Type=Application
Name=Vask
Comment=Lead a crowd of warriors from the Stone Age to space
TryExec=$folder/Vask
Exec=env "$(printf %s "$folder" | sed 's/%/%%/g')/Vask"
Icon=$folder/content/window_icon.png
StartupWMClass=Vask
Categories=Game;ArcadeGame;
END
echo "Added to $menu"
