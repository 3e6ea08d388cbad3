/*
 * Makes the hero key popup due as a compensation while HeroManager reports keys to restore.
 */
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

public sealed class HeroKeyCompensation : ICompensation
{
    public PopupType PopupType => PopupType.HeroRestoreKey;

    public int Order => 1;

    public bool IsDue => HeroManager.Instance.CanRestoreHeroKeys();
}
