using Engine;

namespace Game.Screens;

/// <summary>
/// A block that a feature adds to the results screen. Subclasses are found by reflection and stacked by their height; one that is
/// inactive after <see cref="Init"/> takes no room.
/// </summary>
public abstract class ResultsSection : Element
{
    /// <summary>True for a line above the earnings, false for a block below the multiplier offer.</summary>
    public virtual bool IsAboveEarnings => false;

    /// <summary>Called once, after the section has been added to the screen.</summary>
    public virtual void Setup()
    {
    }

    /// <summary>Fills the section and sets its <c>Active</c> and <c>Size</c>.</summary>
    public abstract void Init();

    public virtual void Exit()
    {
    }
}
