using System.Numerics;

namespace Engine;

/// <summary>Many small things that fly off and vanish: one part of an effect. A file or code fills its fields.</summary>
public sealed class Emitter
{
    /// <summary>What each one looks like. Without it, a soft dot; with a model, that.</summary>
    public Sprite? Sprite;

    public Model? Model;

    /// <summary>Without sprite and model: a sharp ball, as puffs of dust are drawn, instead of a soft dot.</summary>
    public bool Puff;

    /// <summary>How many at once, at its start.</summary>
    public int Count;

    /// <summary>How many each second, for <see cref="Seconds"/>.</summary>
    public float Rate;

    /// <summary>How long the rate lasts. 0: until it is stopped.</summary>
    public float Seconds;

    /// <summary>Seconds before it begins.</summary>
    public float Delay;

    /// <summary>Lowest and highest life in seconds, speed in metres a second, and size in metres.</summary>
    public Vector2 Life = new(0.4f, 0.6f), Speed = new(1, 2), Size = new(0.1f, 0.2f);

    /// <summary>They start somewhere in a ball of this radius.</summary>
    public float Radius;

    /// <summary>Where they fly to, and how far they stray from it in degrees: 180 is everywhere.</summary>
    public Vector3 Direction = Vector3.UnitY;

    public float Spread = 180;

    /// <summary>Metres a second, gained each second.</summary>
    public float Gravity;

    /// <summary>The share of their speed that they lose each second, roughly.</summary>
    public float Drag;

    /// <summary>Degrees a second, at most, in both directions.</summary>
    public float Turn;

    /// <summary>What their size is multiplied with at their start, in the middle of their life and at its end.</summary>
    public Vector3 SizeOverLife = new(1, 1, 0);

    /// <summary>The colour at their start and at their end.</summary>
    public Color From = Color.White, To = Color.White;

    /// <summary>They shine: their colour is added to what is behind.</summary>
    public bool Adds;

    /// <summary>They move with the thing, instead of staying where they began.</summary>
    public bool Follows;

    /// <summary>They are drawn longer in the way they fly, by this many seconds of it.</summary>
    public float Streak;
}
