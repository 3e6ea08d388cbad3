using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>Sends a new name, and closes when the service has stored it.</summary>
public sealed class PlayerProfilePlayerNameChangeDialog : DialogBase
{
    private readonly Kit.Button _acceptButton = new(UIColor.Green, "ACCEPT", 60);

    public PlayerProfilePlayerNameChangeDialog()
        : base("CHANGE NAME", UIColor.Blue, 860, 516)
    {
        Window.Body.Add(new Kit.Panel("inset_dark").At(0, 28, 780, 130)).Add(NameField.Inset(30, 8, 30, 8));
        Window.Body.Add(_acceptButton.CenterAt(390, 262, 480, 144));
        NameField.Label.FontSize = 64;
        NameField.Label.AutoSize = new(30, 64);
        NameField.MaxLength = 24;
        _acceptButton.Clicked += Accept;
        _acceptButton.Selected += () => Input.Select(NameField); // the player goes on typing after a refusal
        NameField.Submitted += _ => Accept();
    }

    public TextField NameField { get; } = new();

    public override void Init()
    {
        base.Init();
        NameField.Text = SocialPlayerService.Current.GetPlayer().playerName ?? "";
        _acceptButton.Interactable = true;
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
            VaskLogger.Log($"No glyph for '{name.First(static letter => !Font.Default.HasGlyph(letter))}'", LogCategoryType.Social);
            Notify("Name contains unsupported characters!");
        }
        else
        {
            _acceptButton.Interactable = false;
            SocialPlayerService.Current.UpdatePlayerName(name, OnResponse);
        }
    }

    private void OnResponse(PlayerUpdateResult result)
    {
        _acceptButton.Interactable = true;
        if (result == PlayerUpdateResult.Stored)
        {
            Exit();
        }
        else if (IsEnabled && result == PlayerUpdateResult.Refused)
        {
            Notify("Invalid Name!");
        }
    }

    private void Notify(string message)
    {
        Input.Select(NameField); // a click during the request has taken the focus
        UIManager.Instance.NotificationBoxController.DisplayNotification(message, NameField, offsetY: 60);
    }
}
