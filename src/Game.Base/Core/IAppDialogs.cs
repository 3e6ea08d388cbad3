namespace Game.Core;

/// <summary>Shows messages of the app itself, such as a lost connection: one at a time, above everything else.</summary>
public interface IAppDialogs
{
    void ShowNoInternetConnectionDialog();

    /// <param name="buttonClicked">Replaces closing the message.</param>
    void ShowMessage(string header, string message, string buttonText = "OK", Action? buttonClicked = null);

    void Close();
}
