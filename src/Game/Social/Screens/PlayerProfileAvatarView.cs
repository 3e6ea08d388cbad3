using Game.Ui;

namespace Game.Social.Screens;

/// <summary>One avatar of the catalogue, which is locked, selected or in use.</summary>
public sealed class PlayerProfileAvatarView : AvatarButton
{
    private const float Side = 196;

    private readonly Kit.Panel _selectedView = new Kit.Panel("selected").Inset(-9, -9, -9, -9);
    private readonly Kit.Icon _lockedView = new("lock", 64);
    private readonly Kit.Icon _inUseIcon = new("tick", 66);

    public PlayerProfileAvatarView(PlayerAvatarConfig config)
        : base(Side)
    {
        PlayerAvatarConfig = config;
        Add(_selectedView);
        Add(_lockedView.CenterAt(Side - 38, Side - 44));
        Add(_inUseIcon.CenterAt(Side - 36, Side - 40));
    }

    public PlayerAvatarConfig PlayerAvatarConfig { get; }

    public void UpdateView(bool isSelected)
    {
        var service = SocialPlayerService.Current;
        _lockedView.Active = !PlayerAvatarConfig.IsAvailable;
        _selectedView.Active = isSelected;
        _inUseIcon.Active = service.GetPlayerAvatar() == PlayerAvatarConfig;
        Show(PlayerAvatarConfig, isGreyed: _lockedView.Active);
        ToggleIndicator(service.SaveController.IsPlayerAvatarNewlyUnlocked(PlayerAvatarConfig));
    }
}
