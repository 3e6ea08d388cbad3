/*
 * Gathers the remote settings of the features in one object and lays remote values over their
 * defaults. Current fetches that object from the "configuration" table, and ConfigurationManager
 * registers it as a settings root. During boot the manager calls InitRemotes, after the saved game
 * is loaded and before the feature managers start. InitRemotes reads one flag itself and leaves
 * the rest to the Init of each section, including some settings that are not fields here, such as
 * those for player movement, popups and road objects.
 */
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Integration;
using Game.Levels;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Social;
using Game.Ui;

namespace Game.App;

/// <summary>
/// Root of all remotely tunable settings, which features read with <see cref="Settings.Get"/>. Defaults come from the table;
/// remote values override them once at boot, in the order below.
/// The instances are shared, so a change is visible to every reader.
/// </summary>
[Table]
[WarmUp("configuration")]
public sealed class ConfigurationSO
{
    /// <summary>
    /// Holds the default first and the remote result later. The settings dialog also requires a
    /// support page, so true alone does not show the button.
    /// </summary>
    public bool isSupportButtonActive = true;
    /// <summary>
    /// Has no instance of its own, unlike the sections created with new(), so the table must supply
    /// it before InitRemotes calls its Init. The same goes for EnergyRemoteConfig and
    /// LevelSuccessPanelConfig.
    /// </summary>
    public FeatureUnlockRemoteConfig FeatureUnlockRemoteConfig = null!;
    public AppRemoteConfig AppRemoteConfig = new();
    public OfferRemoteConfig OfferRemoteConfig = new();
    public EnergyRemoteConfig EnergyRemoteConfig = null!;
    public LevelSuccessPanelConfig LevelSuccessPanelConfig = null!;
    public ShopRemoteConfig ShopRemoteConfig = new();
    public AdRemoteConfig AdRemoteConfig = new();
    public IAPRemoteConfig IapRemoteConfig = new();
    public PopupRemoteConfig PopupRemoteConfig = new();
    public UseItemSetsRemoteConfig UseItemSetsRemoteConfig = new();
    public NotificationRemoteConfig NotificationRemoteConfig = new();
    public BattleRemoteConfig BattleRemoteConfig = new();
    public DungeonRemoteConfig DungeonRemoteConfig = new();
    public ChampionsRemoteConfig ChampionsRemoteConfig = new();
    public TimelinePassRemoteConfig TimelinePassRemoteConfig = new();
    public AbilityRemoteConfig AbilityRemoteConfig = new();
    public CardRemoteConfig CardRemoteConfig = new();
    public PetsRemoteConfig PetsRemoteConfig = new();
    public TowerRemoteConfig TowerRemoteConfig = new();
    public TalentRemoteConfig TalentRemoteConfig = new();
    public TalentCurrencyRemoteConfig TalentCurrencyRemoteConfig = new();
    public MineRemoteConfig MineRemoteConfig = new();
    public PlayerProfileRemoteConfig PlayerProfileRemoteConfig = new();

    public static ConfigurationSO Current => Tables.Get<ConfigurationSO>("configuration");

    public void Init() => InitRemotes();

    /// <summary>Applies remote values; the order matters.</summary>
    public void InitRemotes()
    {
        // The present value is the fallback: with no remote entry a true from the table stays
        // true, while a remote false turns it off.
        isSupportButtonActive = RemoteConfig.GetBool("is_support_button_active", isSupportButtonActive);
        FeatureUnlockRemoteConfig.Init();
        AppRemoteConfig.Init();
        OfferRemoteConfig.Init();
        EnergyRemoteConfig.Init();
        LevelSuccessPanelConfig.Init();
        ShopRemoteConfig.Init();
        PlayerMovementSettings.Current.Init();
        AdRemoteConfig.Init();
        IapRemoteConfig.Init();
        PopupSettings.Current.Init();
        PopupRemoteConfig.Init();
        // Diamonds and Unlocks belong to the same settings object, but the era configuration is
        // initialized between them; keep the two calls apart when editing this list.
        RoadObjectSettings.Current.Diamonds.Init();
        GameContent.Current.EraRemoteConfig.Init();
        RoadObjectSettings.Current.Unlocks.Init();
        UseItemSetsRemoteConfig.Init();
        NotificationRemoteConfig.Init();
        BattleRemoteConfig.Init();
        DungeonRemoteConfig.Init();
        ChampionsRemoteConfig.Init();
        TimelinePassRemoteConfig.Init();
        AbilityRemoteConfig.Init();
        CardRemoteConfig.Init();
        PetsRemoteConfig.Init();
        TowerRemoteConfig.Init();
        TalentRemoteConfig.Init();
        TalentCurrencyRemoteConfig.Init();
        MineRemoteConfig.Init();
        PlayerProfileRemoteConfig.Init();
    }
}
