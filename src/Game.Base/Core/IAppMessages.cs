namespace Game.Core;

/// <summary>Messages of the application with one button, shown over everything else. The UI implements it.</summary>
public interface IAppMessages
{
    /// <summary>The text of the open message; null if there is none.</summary>
    string? OpenMessage { get; }

    void ShowNoInternetConnectionDialog();

    /// <summary>Shows a message with an OK button.</summary>
    void ShowMessage(string header, string message);

    /// <param name="buttonClicked">Receives the dialog, which stays open unless this closes it.</param>
    void ShowMessage(string header, string message, string buttonText, Action<IPanel> buttonClicked);

    void CloseMessage();
}
