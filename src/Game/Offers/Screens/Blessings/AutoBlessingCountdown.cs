using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The auto-blessing's remaining time in three units: "29D 23H 59M", then "23H 59M 59S".</summary>
public sealed class AutoBlessingCountdown() : Kit.Countdown("<size=80%>Auto-Blessing ends in </size>\n<color=#FFE14D>", 64)
{
    protected override void WriteTime(TimeSpan left)
    {
        if (left.Days > 0)
        {
            Write($"{Prefix}{left.Days}<size=80%>D</size> {left.Hours}<size=80%>H</size> {left.Minutes}<size=80%>M</size>");
        }
        else
        {
            Write($"{Prefix}{left.Hours}<size=80%>H</size> {left.Minutes}<size=80%>M</size> {left.Seconds}<size=80%>S</size>");
        }
    }
}
