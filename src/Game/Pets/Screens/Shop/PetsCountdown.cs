using Game.Core;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The time left of the pet shop's packs and of the monthly card, with small letters: "12D 7H".</summary>
public sealed class PetsCountdown(string prefix, float size) : Kit.Countdown(prefix, size)
{
    protected override void WriteTime(TimeSpan left) => Write($"{Prefix}{TimeUtils.TimespanToString(left, 80, stackalloc char[TimeUtils.MaxLength])}");
}
