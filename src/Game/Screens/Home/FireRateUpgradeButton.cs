/*
 * Configures the FireRate upgrade tile and plays a particle effect on purchase, if a PlayerManager
 * exists.
 */
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Screens;

public sealed class FireRateUpgradeButton() : UpgradeButton(UpgradeType.FireRate, UIColor.Blue, "upgrade_fire_rate", "Fire Rate")
{
    protected override void PlayEffect() => GameManager.Instance.PlayerManager?.PlayFireRateParticle();
}
