using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>Sends a new name, and closes when the service has stored it.</summary>
public sealed class PlayerProfilePlayerNameChangeDialog : DialogBase
{
    private readonly Kit.Button _acceptButton = new(UIColor.Green, "ACCEPT", 60);

    public PlayerProfilePlayerNameChangeDialog()
        : base("CHANGE NAME", UIColor.Blue, 860, 600)
    {
        Window.Body.Add(new Kit.Paragraph("One word of 3 to 16 letters", 36).At(0, 28, 780, 56));
        Window.Body.Add(new Kit.Panel("inset_dark").At(0, 100, 780, 130)).Add(NameField.Inset(30, 8, 30, 8));
        Window.Body.Add(_acceptButton.CenterAt(390, 340, 480, 144));
        NameField.Label.FontSize = 64;
        NameField.Label.AutoSize = new(30, 64);
        NameField.MaxLength = 24;
        _acceptButton.Clicked += Accept;
        NameField.Submitted += _ => Accept();
    }

    public TextField NameField { get; } = new();

    public override void Init()
    {
        base.Init();
        NameField.Text = SocialPlayerService.Current.GetPlayer().playerName ?? "";
        SetWaiting(false);
        Input.Select(NameField);
        NameField.SelectAll();
    }

    private void Accept()
    {
        string name = NameField.Text;
        if (string.IsNullOrWhiteSpace(name) || !_acceptButton.Interactable)
        {
            return;
        }

        if (name.Any(char.IsWhiteSpace))
        {
            Notify("Name cannot contain spaces!");
        }
        else if (!name.All(Font.Default.HasGlyph))
        {
            Notify("Name contains unsupported characters!");
        }
        else
        {
            SetWaiting(true);
            SocialPlayerService.Current.UpdatePlayerName(name, OnResponse);
        }
    }

    private void OnResponse(PlayerUpdateResult result)
    {
        SetWaiting(false);
        if (result == PlayerUpdateResult.Stored)
        {
            Exit();
        }
        else if (IsEnabled)
        {
            Notify(result == PlayerUpdateResult.Refused ? "Invalid Name!" : "No connection. Try again later!");
        }
    }

    private void SetWaiting(bool isWaiting)
    {
        _acceptButton.Interactable = !isWaiting;
        _acceptButton.Text = isWaiting ? "SENDING..." : "ACCEPT";
    }

    private void Notify(string message) => UIManager.Instance.NotificationBoxController.DisplayNotification(message, NameField, offsetY: 60);
}
