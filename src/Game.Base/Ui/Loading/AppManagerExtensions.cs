using Game.Core;

namespace Game.Ui;

public static class AppManagerExtensions
{
    extension(AppManager app)
    {
        /// <summary>Shows the application's messages; <see cref="AppManager.Messages"/> as its own type.</summary>
        public AppManagerUIController AppManagerUIController => app.Object.GetOrAdd<AppManagerUIController>();
    }
}
