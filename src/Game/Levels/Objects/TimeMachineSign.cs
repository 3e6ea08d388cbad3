namespace Game.Levels;

/// <summary>Says how many warriors wait in a time machine, and their level.</summary>
public sealed class TimeMachineSign : OfferSign
{
    private readonly TimeMachine _machine;

    public TimeMachineSign(TimeMachine machine)
    {
        _machine = machine;
        LocalPosition = new(0, 2.8f, -0.3f);
        LocalAngles = new(20, 0, 0);
        (Plate.Sprite, Plate.Alpha) = (Engine.Assets.Get<Engine.Sprite>("tag_blue"), 1);
        ShowWarriors(0);
        machine.WarriorsChanged += Refresh;
    }

    private void Refresh()
    {
        ShowWarriors(_machine.Crowd.Count);
        Title.Write($"Level {_machine.WarriorLevel}");
    }
}
