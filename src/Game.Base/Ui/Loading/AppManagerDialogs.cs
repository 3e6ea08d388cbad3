using Game.Core;

namespace Game.Ui;

public static class AppManagerDialogs
{
    extension(AppManager manager)
    {
        public AppManagerUIController AppManagerUIController => (AppManagerUIController)manager.Dialogs;
    }
}
