namespace Game.Core;

/// <summary>Shows messages of the app itself, such as a lost connection: one at a time, above everything else.</summary>
public interface IAppDialogs
{
    /// <summary>True until the button of the message is pressed. Check it before showing what can wait, or the first message is lost.</summary>
    bool IsOpen { get; }

    void ShowNoInternetConnectionDialog();

    /// <param name="buttonClicked">Replaces closing the message.</param>
    void ShowMessage(string header, string message, string buttonText = "OK", Action? buttonClicked = null);

    void Close();
}
