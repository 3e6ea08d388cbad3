using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

// Decides which popups open by themselves when the menu is entered.
public sealed partial class PopupController
{
    private readonly List<PopupType> _popupQueue = [], _duePopups = [];
    private readonly PopupRuntimeConfig _popupRuntimeConfig = new();
    private double _lastPopupShowTime = double.MinValue;

    /// <summary>Tests and tools turn this off to keep offers from opening by themselves; compensations still do.</summary>
    public bool ShowsOffers { get; set; } = true;

    public List<IPopupGuard> Guards { get; } = [];

    public List<ICompensation> Compensations { get; } = [];

    public List<IPopupSource> Sources { get; } = [];

    /// <summary>The popup opens on a later menu entry, when its turn comes.</summary>
    public void AddPopupToQueue(PopupType popupType) => _popupQueue.Add(popupType);

    /// <summary>Opens a popup that the player has not asked for, unless a tutorial is about to run.</summary>
    public void TryTriggerPopupByType(PopupType popupType)
    {
        if (!Guards.Exists(static guard => guard.IsTutorialDue))
        {
            TriggerUnaskedPopup(popupType);
        }
    }

    public bool ShouldInterruptStandardPopupFlow() => Guards.Exists(static guard => guard.InterruptsMenuPopups || guard.IsTutorialDue);

    /// <summary>Once per interval, queued popups and those of this level become due. Opens the next that is due.</summary>
    public void TryTriggerPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers)
        {
            return;
        }

        if (Time.Game > _lastPopupShowTime + PopupSettings.Current.data.popupShowIntervalInSeconds)
        {
            int level = LevelData.Current.globalLevelIndex;
            AddDuePopups([.. Sources.SelectMany(source => source.GetLevelPopups(level)), .. _popupQueue]);
            _popupQueue.Clear();
            _lastPopupShowTime = Time.Game;
        }

        TriggerNextDuePopup();
    }

    /// <summary>Once per launch, its own popups become due. Opens the next that is due if the menu visit has opened no other.</summary>
    public void TriggerSessionBasedPopups()
    {
        if (ShouldInterruptStandardPopupFlow() || TryTriggerAnyCompensationPopup() || !ShowsOffers)
        {
            return;
        }

        if (!_popupRuntimeConfig.IsSessionBasePopupShown)
        {
            AddDuePopups([.. Sources.SelectMany(static source => source.GetSessionPopups())]);
            _popupRuntimeConfig.IsSessionBasePopupShown = true;
        }

        TriggerNextDuePopup();
    }

    /// <summary>Forgets which popups have been shown, as a new launch does.</summary>
    internal void BeginSession()
    {
        _duePopups.Clear();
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

    /// <summary>Adds each popup once, and none that is open.</summary>
    private void AddDuePopups(List<PopupType> popupTypes) =>
        _duePopups.AddRange(popupTypes.Except(_duePopups).Except(GetActivePopups().Select(static popup => popup.PopupType)).ToList());

    /// <summary>Opens the popup that has waited longest. The others wait for the next menu visits.</summary>
    private void TriggerNextDuePopup()
    {
        while (!IsAnyPopupActive && _duePopups.Count > 0)
        {
            var next = _duePopups[0];
            _duePopups.RemoveAt(0);
            TriggerUnaskedPopup(next); // stays closed if its offer has ended or been bought meanwhile
        }
    }
}
