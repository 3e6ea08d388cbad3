using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>Shows on the road what a bought upgrade has changed. All of it is short and may overlap, because the next purchase can follow at once.</summary>
public static class UpgradeShow
{
    private const int FireRateVolleys = 3;

    /// <param name="levels">How many were bought.</param>
    /// <returns>What the road can't say by itself, for the place of the prompt; "" for nothing.</returns>
    public static string Play(UpgradeType upgrade, int levels, Level level)
    {
        var crowd = level.Player.GetCrowdController();
        switch (upgrade)
        {
            case UpgradeType.FireRate:
                crowd.FireBlanks(FireRateVolleys);
                break;
            case UpgradeType.Range:
                crowd.FireBlanks(1); // as far as the range line, which moves by itself
                break;
            case UpgradeType.Income:
                RunEffects.Current.Coins.Take(RunFloatingTexts.PointAbove(level.Player)); // the piles on the road show their new worth themselves
                break;
            case UpgradeType.AddWarrior:
                ShowRecruits(crowd, levels);
                break;
            case UpgradeType.Evolve:
                return ShowPromotion(level.Player);
        }

        return "";
    }

    private static void ShowRecruits(CrowdController crowd, int count)
    {
        for (int i = Math.Max(0, crowd.Warriors.Count - count); i < crowd.Warriors.Count; i++)
        {
            crowd.Warriors[i].JumpIn();
        }

        RunSounds.Current.WarriorsJoined.Play();
    }

    private static string ShowPromotion(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        int promotedThirds = PlayerData.Current.GetPromotedThirds();
        int level = player.GetWarriorSpawnLevel();
        for (int i = 0; i < crowd.Warriors.Count; i++)
        {
            if (promotedThirds == 0 || crowd.Warriors[i].Level > level)
            {
                crowd.Warriors[i].Cheer();
            }
        }

        if (promotedThirds > 0)
        {
            return $"{promotedThirds} IN 3: LEVEL {level + 1}";
        }

        foreach (var elite in crowd.Elites)
        {
            elite.Cheer();
        }

        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
        GroundWave.Show(player.WorldPosition, 7, GroundWave.LevelUp);
        RunEffects.Current.Confetti.Take(player.WorldPosition + Vector3.UnitZ);
        return $"EVERYONE: LEVEL {level}!";
    }
}
