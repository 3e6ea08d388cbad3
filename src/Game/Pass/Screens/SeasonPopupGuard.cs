using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The end of a season brings an offer of its own, and one at a time is enough.</summary>
public sealed class SeasonPopupGuard : IPopupGuard
{
    public bool InterruptsMenuPopups => TimelinePassManager.Instance.IsSeasonOver;
}
