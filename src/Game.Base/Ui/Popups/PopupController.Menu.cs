using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

// Decides which popups open by themselves when the menu is entered.
public sealed partial class PopupController
{
    private readonly Queue<PopupType> _popupQueue = [];
    private readonly PopupRuntimeConfig _popupRuntimeConfig = new();
    private double _lastPopupShowTime = double.MinValue;

    /// <summary>Tests and tools turn this off to keep offers from opening by themselves; compensations still do.</summary>
    public bool ShowsOffers { get; set; } = true;

    public List<IPopupGuard> Guards { get; } = [];

    public List<ICompensation> Compensations { get; } = [];

    public List<IPopupSource> Sources { get; } = [];

    /// <summary>The popup opens on the next menu entry that may show popups.</summary>
    public void AddPopupToQueue(PopupType popupType) => _popupQueue.Enqueue(popupType);

    /// <summary>Opens a popup that the player has not asked for, unless a tutorial is about to run.</summary>
    public void TryTriggerPopupByType(PopupType popupType)
    {
        if (!Guards.Exists(static guard => guard.IsTutorialDue))
        {
            TriggerUnaskedPopup(popupType);
        }
    }

    public bool ShouldInterruptStandardPopupFlow() => Guards.Exists(static guard => guard.InterruptsMenuPopups || guard.IsTutorialDue);

    /// <summary>Opens the popups that are due at this level and the queued ones, at most once per interval.</summary>
    public void TryTriggerPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers ||
            Time.Game <= _lastPopupShowTime + PopupSettings.Current.data.popupShowIntervalInSeconds)
        {
            return;
        }

        int level = DataManager.Instance.GetSaveableData<LevelData>().globalLevelIndex;
        TriggerAll(Sources.SelectMany(source => source.GetLevelPopups(level)));

        // Popups that are queued while these open wait for the next turn.
        for (int count = _popupQueue.Count; count > 0; count--)
        {
            TriggerUnaskedPopup(_popupQueue.Dequeue());
        }

        _lastPopupShowTime = Time.Game;
    }

    /// <summary>Opens the popups that come once per launch.</summary>
    public void TriggerSessionBasedPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers || _popupRuntimeConfig.IsSessionBasePopupShown)
        {
            return;
        }

        TriggerAll(Sources.SelectMany(static source => source.GetSessionPopups()));
        _popupRuntimeConfig.IsSessionBasePopupShown = true;
    }

    /// <summary>Forgets which popups have been shown, as a new launch does.</summary>
    internal void BeginSession()
    {
        _popupRuntimeConfig.IsSessionBasePopupShown = false;
        _lastPopupShowTime = double.MinValue;
    }

    private void InitMenuPopups()
    {
        Guards.AddRange(ReflectionUtils.CreateAll<IPopupGuard>());
        Compensations.AddRange(ReflectionUtils.CreateAll<ICompensation>());
        Sources.AddRange(ReflectionUtils.CreateAll<IPopupSource>());
        Sources.ForEach(source => source.InitActivatedOfferPopups(this));
    }

    /// <summary>Returns true while a compensation is due, also if its popup was open already.</summary>
    private bool TryTriggerAnyCompensationPopup()
    {
        var due = Compensations.Where(static compensation => compensation.IsDue).MinBy(static compensation => compensation.Order);
        if (due != null)
        {
            TriggerUnaskedPopup(due.PopupType);
        }

        return due != null;
    }

    private void TriggerAll(IEnumerable<PopupType> popupTypes)
    {
        foreach (var popupType in popupTypes.ToList())
        {
            TriggerUnaskedPopup(popupType);
        }
    }
}
