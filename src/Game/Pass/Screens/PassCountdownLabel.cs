using Engine;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>A small caption over the time left on the pass's clock, such as "3D 4H 5M". Allocates nothing while it counts.</summary>
public sealed class PassCountdownLabel(float size) : Kit.Text(size: size)
{
    private const string TimeColor = "<color=#FFE14D>", Small = "<size=80%>";

    private string _caption = "";
    private Func<DateTime> _getEnd = static () => default;

    /// <param name="caption">Includes the line break or space before the time.</param>
    public void Show(string caption, Func<DateTime> getEnd)
    {
        (_caption, _getEnd) = (caption, getEnd);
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

    private void Refresh()
    {
        var left = TimeSpan.FromTicks(Math.Max(0, (_getEnd() - TimelinePassScheduler.Now).Ticks));
        if (left.Days > 0)
        {
            Write($"<size=70%>{_caption}</size>{TimeColor}{left.Days}{Small}D</size> {left.Hours}{Small}H</size> {left.Minutes}{Small}M</size></color>");
        }
        else
        {
            Write($"<size=70%>{_caption}</size>{TimeColor}{left.Hours}{Small}H</size> {left.Minutes}{Small}M</size> {left.Seconds}{Small}S</size></color>");
        }
    }
}
