using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>A small caption over the time left on the pass's clock, such as "3D 4H 5M". Allocates nothing while it counts.</summary>
public sealed class PassCountdownLabel(float size) : Kit.Text(size: size)
{
    private string _caption = "";
    private Func<DateTime> _getEnd = static () => default;

    /// <param name="caption">Includes the line break or space before the time.</param>
    public void Show(string caption, Func<DateTime> getEnd)
    {
        _caption = caption.SizeByPercentage(70);
        _getEnd = getEnd;
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TimelinePassManager.Instance.OnCountdownChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        Scenes.Find<TimelinePassManager>()?.OnCountdownChanged -= Refresh;
        base.OnDisabled();
    }

    private void Refresh() => Kit.Countdown.WriteThreeUnits(this, _caption, TimeSpan.FromTicks(Math.Max(0, (_getEnd() - TimelinePassScheduler.Now).Ticks)));
}
