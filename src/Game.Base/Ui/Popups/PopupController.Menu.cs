using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

// Decides which popups open by themselves when the menu is entered.
public sealed partial class PopupController
{
    private readonly List<PopupType> _popupQueue = [], _sessionPopups = [];
    private readonly PopupRuntimeConfig _popupRuntimeConfig = new();
    private double _lastPopupShowTime = double.MinValue;

    /// <summary>Tests and tools turn this off to keep offers from opening by themselves; compensations still do.</summary>
    public bool ShowsOffers { get; set; } = true;

    public List<IPopupGuard> Guards { get; } = [];

    public List<ICompensation> Compensations { get; } = [];

    public List<IPopupSource> Sources { get; } = [];

    /// <summary>The popup opens on a later menu entry, when its turn comes.</summary>
    public void AddPopupToQueue(PopupType popupType)
    {
        if (!_popupQueue.Contains(popupType))
        {
            _popupQueue.Add(popupType);
        }
    }

    /// <summary>Opens a popup that the player has not asked for, unless a tutorial is about to run.</summary>
    public void TryTriggerPopupByType(PopupType popupType)
    {
        if (!Guards.Exists(static guard => guard.IsTutorialDue))
        {
            TriggerUnaskedPopup(popupType);
        }
    }

    public bool ShouldInterruptStandardPopupFlow() => Guards.Exists(static guard => guard.InterruptsMenuPopups || guard.IsTutorialDue);

    /// <summary>Opens a popup that is due at this level or queued, at most one per interval.</summary>
    public void TryTriggerPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers ||
            Time.Game <= _lastPopupShowTime + PopupSettings.Current.data.popupShowIntervalInSeconds)
        {
            return;
        }

        int level = LevelData.Current.globalLevelIndex;
        Sources.SelectMany(source => source.GetLevelPopups(level)).ToList().ForEach(AddPopupToQueue);
        TriggerNext(_popupQueue);
        _lastPopupShowTime = Time.Game;
    }

    /// <summary>Opens the next of the popups that come once per launch, at a menu visit that has opened no other.</summary>
    public void TriggerSessionBasedPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers)
        {
            return;
        }

        if (!_popupRuntimeConfig.IsSessionBasePopupShown)
        {
            _sessionPopups.AddRange(Sources.SelectMany(static source => source.GetSessionPopups()));
            _popupRuntimeConfig.IsSessionBasePopupShown = true;
        }

        TriggerNext(_sessionPopups);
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

    /// <summary>Opens the popup that has waited longest. The others wait for the next menu visits.</summary>
    private void TriggerNext(List<PopupType> due)
    {
        while (!IsAnyPopupActive && due.Count > 0)
        {
            var next = due[0];
            _popupQueue.Remove(next);
            _sessionPopups.Remove(next);
            TriggerUnaskedPopup(next); // stays closed if its offer has ended or been bought meanwhile
        }
    }
}
