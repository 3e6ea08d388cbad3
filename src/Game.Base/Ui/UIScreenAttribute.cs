using Game.Core;

namespace Game.Ui;

/// <summary>
/// Registers a <see cref="StateUIElement"/> as a screen on the main canvas, built when one of its states is first entered.
/// The class needs a public parameterless constructor.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UIScreenAttribute(ScreenLayer layer, params State[] states) : Attribute
{
    public ScreenLayer Layer { get; } = layer;

    /// <summary>The UI states in which the screen is shown.</summary>
    public State[] States { get; } = states;

    /// <summary>Set this only for a screen whose Setup must subscribe to events before the screen is first shown.</summary>
    public bool BuildAtBoot { get; set; }
}
