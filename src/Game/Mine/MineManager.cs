using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Mine;

/// <summary>Entry point of the mine: owns its board, tools and fund, and regenerates pickaxes also while the mine is closed.</summary>
public sealed class MineManager : Singleton<MineManager>
{
    /// <summary>False if the mine was switched off at boot.</summary>
    public bool IsActive { get; private set; }

    public bool IsMineEnvironmentActive { get; private set; }

    /// <summary>Exists also while the mine is off, because other features' rewards contain tools.</summary>
    public MineCellEffectorsController MineCellEffectorsController { get; } = new();

    /// <summary>Null while the mine is off.</summary>
    public MineFundController MineFundController { get; private set; } = null!;

    /// <summary>Built from the saved game on first use.</summary>
    public MineBoard MineBoard => field ??= new(MineSystemConfiguration.Current, SaveData, MineCellEffectorsController);

    internal static MineSystemPersistentData SaveData => MineSystemPersistentData.Current;

    internal static MineRemoteData RemoteData => Settings.Get<MineRemoteConfig>().data;

    /// <summary>The depth of the lowest visible row, in metres.</summary>
    public static int GetMineMeter() => SaveData.TopRowIndex + MineGrid.VisualRows;

    public void Init()
    {
        IsActive = RemoteData.IsActive;
        if (IsActive)
        {
            MineCellEffectorsController.Init();
            MineFundController = new();
            MineFundController.Init();
            GameClock.OnTimeUpdate += MineCellEffectorsController.ManualUpdate;
        }
    }

    public void EnterMineEnvironment()
    {
        if (!IsActive || IsMineEnvironmentActive)
        {
            return;
        }

        IsMineEnvironmentActive = true;
        OmbreluxLogger.Current.MineEnterTapped(MineUtils.Held(CurrencyType.Pickaxe), MineUtils.Held(CurrencyType.Drill), MineUtils.Held(CurrencyType.Dynamite), GetMineMeter());
        MineCellEffectorsController.OnMineEnvironmentEnter();
        MineFundController.CheckActivateFundAndFundSteps();
        EventChannels.StateEntered.Invoke(State.MineGameplay);
    }

    /// <summary>Closes the mine and saves. The caller changes the UI state.</summary>
    public void ExitMineEnvironment()
    {
        if (IsMineEnvironmentActive)
        {
            IsMineEnvironmentActive = false;
            MineFundController.CheckActivateFundAndFundSteps();
            DataManager.Instance.Save();
        }
    }
}
