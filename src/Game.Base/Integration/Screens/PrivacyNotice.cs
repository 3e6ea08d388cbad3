using Engine;
using Game.Core;

namespace Game.Integration.Screens;

public static class PrivacyNotice
{
    extension(Ombrelux)
    {
        /// <summary>Shows the service's privacy notice, or a local one if no service is configured.</summary>
        public static void ShowSettingsView()
        {
            if (ServiceSettings.Current.Host.Length == 0)
            {
                AppManager.Instance.Dialogs.ShowMessage("PRIVACY", "Everything about you stays on this computer.");
            }
            else
            {
                Host.Current.Run(SettingsView.Show());
            }
        }
    }
}
