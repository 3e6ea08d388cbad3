using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>An avatar in its frame, with a notification dot.</summary>
public class AvatarButton : Kit.Pressable
{
    private readonly Kit.Icon _avatarImage;

    public AvatarButton(float side)
    {
        Size = new(side);
        Children = [_avatarImage = new Kit.Icon("caveman", side * 0.8f) { Position = new(0, side * 0.02f) }, Dot];
    }

    public Kit.NotificationDot Dot { get; } = new(46) { Active = false };

    public void ToggleIndicator(bool isOn) => Dot.Active = isOn;

    public void Show(PlayerAvatarConfig avatar, bool isGreyed = false)
    {
        _avatarImage.SetSprite(avatar.avatarSprite);
        Sprite = isGreyed ? Kit.ColoredSprite("frame", UIColor.Grey) : avatar.backgroundSprite;
        _avatarImage.Color = isGreyed ? new(0.5f, 0.5f, 0.5f) : Color.White;
    }
}
