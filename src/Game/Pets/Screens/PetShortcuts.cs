/*
 * Gives the pet screens one way to the controllers of PetsManager, and common wording for locked
 * pets, egg progress, effects and notices. The properties look up their target at each use and
 * cache nothing, so the managers must exist by then. ShowEggs puts the result of GetEggProgress on
 * a bar.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>What several pet screens show in the same way.</summary>
internal static class PetShortcuts
{
    public static PetsConfig Config => PetsManager.Instance.Config;

    public static PetsSaveController Save => PetsManager.Instance.SaveController;

    public static PetsSlotController Slots => PetsManager.Instance.SlotController;

    public static PetMonthlyCardController Card => PetsManager.Instance.PetMonthlyCardController;

    public static PetsBuildController Build => PetsManager.Instance.BuildController;

    public static PetsShopController Shop => PetsManager.Instance.ShopController;

    public static PetsTab Tab => UIManager.Instance.Navigation.GetTab<PetsTab>()!;

    public static bool IsUnlocked(PetConfig pet) => Save.GetPetUnlockStatus(pet.PetType) == PetUnlockStatus.Unlocked;

    /// <summary>Null once the pet can be summoned or its eggs suffice.</summary>
    public static string? GetRevealText(PetConfig pet)
    {
        // With a first unlocking level of 4, a locked pet is hidden at summon level 3 and revealed
        // at 4. Any other status ends the hiding whatever the summon level.
        int level = Config.GetFirstUnlockingSummonQualityLevel(pet.RarityQuality);
        bool isHidden = Save.GetPetUnlockStatus(pet.PetType) == PetUnlockStatus.Locked && Save.GetPetSummonQualityLevel() < level;
        return isHidden ? $"Reveal in summon level {level}" : null;
    }

    /// <summary>The pet's own eggs against the price of its unlock or its next level.</summary>
    public static (UIColor Color, string Text, float Fill) GetEggProgress(PetConfig pet)
    {
        // There is no next level to pay for, so this returns a full bar before any price is looked
        // up.
        if (Save.IsPetMaxLevel(pet.PetType))
        {
            return (UIColor.Orange, "MAX LEVEL", 1);
        }

        float owned = pet.PetEggType.Balance();
        float cost = Config.GetPetLevelUpCostAtLevel(pet.RarityQuality, Save.GetPetLevel(pet.PetType)).Eggs;
        // Until the pet is unlocked, the price of the unlock replaces the level-up cost just read.
        if (!IsUnlocked(pet))
        {
            Config.TryGetPetUnlockCost(pet.PetType, out cost);
        }

        // Enough eggs give green even before the unlock; otherwise blue marks an unlocked pet and
        // purple one that isn't. 30 eggs of 40 fill 0.75, and 50 of 40 give 1.25, as the fill
        // isn't capped here. Max keeps a cost of zero from dividing by zero.
        return (owned >= cost ? UIColor.Green : IsUnlocked(pet) ? UIColor.Blue : UIColor.Purple, BalanceFormatter.FormatFraction(owned, cost), owned / MathF.Max(1, cost));
    }

    /// <inheritdoc cref="GetEggProgress"/>
    public static void ShowEggs(this Kit.ProgressBar bar, PetConfig pet)
    {
        var (color, text, fill) = GetEggProgress(pet);
        bar.ColorVariant = color;
        // The text at the maximum level is no amount of eggs, so it goes without the icon.
        bar.Text = Save.IsPetMaxLevel(pet.PetType) ? text : $"{pet.PetEggType.InlineIcon()} {text}";
        bar.Progress = fill;
    }

    /// <summary>One line per stat. Damage is worded as global, to tell it from the pet's own.</summary>
    public static string Describe(IEnumerable<StatModification> stats, bool useColor = false) => string.Join("\n", stats.Select(
        stat => StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, useColor: useColor, undefinedText: " ", asGlobalStat: stat.StatType == StatType.Damage)));

    public static void ShowNeedMore(Element button, params IEnumerable<CurrencyType> missing) => Notify(
        $"{"PetShopIconEmoji".SpriteName()} Need more {string.Join(", ", missing.Select(static currency => currency.InlineIcon()))}!", button, 0);

    public static void Notify(string message, Element target, float offsetY, float seconds = 0.4f) =>
        UIManager.Instance.NotificationBoxController.DisplayNotification(message, target, NotificationBoxAnchor.Top, offsetY, seconds);
}
