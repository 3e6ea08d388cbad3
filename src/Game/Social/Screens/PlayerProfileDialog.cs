using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>The player's avatar, name, id and progress over the showcase of the equipment.</summary>
public sealed class PlayerProfileDialog : DialogBase
{
    private const float LabelsLeft = 320, LabelWidth = 560, LabelHeight = 98;

    private readonly PlayerProfileInfoLabel _progressLabel = new("Progress");
    private readonly PlayerProfileContentContainer _content = new();

    public PlayerProfileDialog()
        : base("PROFILE", UIColor.Blue, 960, 1620)
    {
        Window.Body.Add(PictureView.CenterAt(152, 182)).Add(new Kit.Icon("edit", 84).CenterAt(268, 264));
        PictureView.Clicked += OpenAvatarDialog;
        PictureView.ToggleIndicator(Service.SaveController.IsAnyAvatarNewlyUnlocked || TutorialManager.Instance.ActiveTutorial is PlayerProfileTutorial);
        ChampionsSaveController.OnChampionUnlocked += _ => PictureView.ToggleIndicator(true);
        IdLabel = new("UID", "copy", CopyId);
        foreach (var (index, label) in new[] { PlayerProfileNameLabel, IdLabel, _progressLabel }.Index())
        {
            Window.Body.Add(label.At(LabelsLeft, 28 + index * (LabelHeight + 7), LabelWidth, LabelHeight));
        }

        Window.Body.Add(_content.Inset(0, 350, 0, 0));
        Service.OnPlayerUpdateSucceed += UpdateView;
    }

    public AvatarButton PictureView { get; } = new(304);

    public PlayerProfileInfoLabel PlayerProfileNameLabel { get; } = new("Name", "edit", static () => UIManager.Instance.GetDialog<PlayerProfilePlayerNameChangeDialog>().Init());

    public PlayerProfileInfoLabel IdLabel { get; }

    private static SocialPlayerService Service => SocialPlayerService.Current;

    public override void Init()
    {
        base.Init();
        Service.UpdatePlayerInventory();
        UpdateView();
    }

    private void UpdateView()
    {
        if (!IsEnabled)
        {
            return;
        }

        var player = Service.GetPlayer();
        var content = SocialPlayerContent.FromJson(player.content);
        PictureView.Show(Service.GetPlayerAvatar());
        PlayerProfileNameLabel.Value = player.playerName ?? "";
        IdLabel.Value = content.ombreluxId;
        _progressLabel.Value = $"Timeline {content.timelineEraPair.Timeline} - Era {content.timelineEraPair.Era}";
        _content.Init(content);
    }

    private void OpenAvatarDialog()
    {
        UIManager.Instance.GetDialog<PlayerProfileAvatarChangeDialog>().Init();
        PictureView.ToggleIndicator(false);
    }

    private void CopyId()
    {
        IdLabel.Value.CopyToClipboard();
        UIManager.Instance.NotificationBoxController.DisplayNotification("Copied Ombrelux ID!", IdLabel);
    }
}
