using Game.Data;
using Game.Ui;

namespace Game.Social.Screens;

public sealed class PlayerProfileAvatarChangeDialog : DialogBase
{
    private const int Columns = 4;
    private const float Step = 216;

    private readonly List<PlayerProfileAvatarView> _avatarViews = [];
    private PlayerAvatarConfig _selected = null!;

    public PlayerProfileAvatarChangeDialog()
        : base("AVATAR", UIColor.Purple, Columns * Step + 80, Rows * Step + 380)
    {
        foreach (var (index, avatar) in PlayerProfileUIAssets.Current.PlayerAvatars.Index())
        {
            var view = Window.Body.Add(new PlayerProfileAvatarView(avatar).CenterAt((index % Columns + 0.5f) * Step, 26 + (index / Columns + 0.5f) * Step));
            view.Clicked += () => OnAvatarClicked(view);
            _avatarViews.Add(view);
        }

        Window.Body.Add(ConfirmAvatarButton.CenterAt(Columns * Step / 2, Rows * Step + 124, 500, 144)).Clicked += TryUpdatePlayerAvatar;
    }

    public IReadOnlyList<PlayerProfileAvatarView> AvatarViews => _avatarViews;

    public Kit.Button ConfirmAvatarButton { get; } = new(UIColor.Green, size: 60);

    private static int Rows => (PlayerProfileUIAssets.Current.PlayerAvatars.Count + Columns - 1) / Columns;

    private static SocialPlayerService Service => SocialPlayerService.Current;

    public override void Init()
    {
        Select(Service.GetPlayerAvatar());
        base.Init();
    }

    private void OnAvatarClicked(PlayerProfileAvatarView view)
    {
        if (view.PlayerAvatarConfig.IsAvailable)
        {
            Select(view.PlayerAvatarConfig);
        }
    }

    private void Select(PlayerAvatarConfig avatar)
    {
        _selected = avatar;
        Service.SaveController.RemovePlayerAvatarFromNewUnlockedList(avatar);
        _avatarViews.ForEach(view => view.UpdateView(isSelected: view.PlayerAvatarConfig == avatar));
        ConfirmAvatarButton.Interactable = avatar != Service.GetPlayerAvatar();
        ConfirmAvatarButton.Text = ConfirmAvatarButton.Interactable ? "CONFIRM" : "IN USE";
    }

    private void TryUpdatePlayerAvatar()
    {
        Service.UpdatePlayerProfilePicture(_selected.id);
        Exit();
    }
}
