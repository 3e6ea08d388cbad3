using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The auto-blessing's remaining time.</summary>
public sealed class AutoBlessingCountdown() : Kit.Countdown("<size=80%>Auto-Blessing ends in </size>\n", 64)
{
    protected override void WriteTime(TimeSpan left) => WriteThreeUnits(this, Prefix, left);
}
