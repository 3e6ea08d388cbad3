using Game.Core;
using Game.Integration;

namespace Game.Offers;

/// <summary>The rules over the saved blessings: activation, levelling and lapsing.</summary>
internal sealed class BlessingsOfferDataController(BlessingsOfferConfig config, BlessingsOfferData data, BlessingsStatsController stats)
{
    /// <summary>Recomputes the saved bonuses, so that a changed table leaves no remainder.</summary>
    public void RebuildStats()
    {
        data.ActiveStatModifications.Clear();
        config.Blessings.FindAll(IsActive).ForEach(ApplyBonus);
    }

    public bool IsActive(Blessing blessing) => Find(blessing) is { IsActive: true };

    public BlessingSaveData GetBlessingSaveData(Blessing blessing)
    {
        if (Find(blessing) is not { } entry)
        {
            data.BlessingSaveDatas.Add(entry = BlessingSaveData.CreateBlessingSaveData(blessing.StatType, 1, 0, isActive: false, 0, isMaxLevel: false));
        }

        return entry;
    }

    /// <summary>Activates or renews a blessing, which counts towards its next level.</summary>
    public void ActivateBlessing(Blessing blessing)
    {
        var entry = GetBlessingSaveData(blessing);
        entry.IsActive = true;
        entry.RemainingConsumeAmount = BlessingsOffer.Settings.ConsumeAmount;
        int needed = config.GetLevelUpCount(entry.BlessingLevel);
        if (!entry.IsMaxLevel && ++entry.BlessingLevelProgress >= needed)
        {
            entry.BlessingLevelProgress -= needed;
            entry.IsMaxLevel = ++entry.BlessingLevel >= blessing.MaxLevel;
        }

        ApplyBonus(blessing);
        OmbreluxLogger.Current.BlessingLevel(entry.BlessingLevel, entry.BlessingLevelProgress, data.IsAutoBlessActive);
    }

    public void DeactivateBlessing(Blessing blessing)
    {
        GetBlessingSaveData(blessing).IsActive = false;
        ApplyBonus(blessing);
    }

    /// <summary>Uses up one level of an active blessing; after the last, it lapses or is renewed by the auto-blessing.</summary>
    public void Consume(Blessing blessing)
    {
        var entry = GetBlessingSaveData(blessing);
        entry.RemainingConsumeAmount = Math.Max(0, entry.RemainingConsumeAmount - 1);
        if (entry.RemainingConsumeAmount == 0 && data.IsAutoBlessActive)
        {
            ActivateBlessing(blessing);
        }
        else if (entry.RemainingConsumeAmount == 0)
        {
            DeactivateBlessing(blessing);
        }
    }

    private BlessingSaveData? Find(Blessing blessing) => data.BlessingSaveDatas.Find(blessing, static (entry, blessing) => entry.StatType == blessing.StatType);

    private void ApplyBonus(Blessing blessing) =>
        stats.SetStat(blessing.StatType, Find(blessing) is { IsActive: true } entry ? blessing.GetBonus(entry.BlessingLevel) : 0);
}
