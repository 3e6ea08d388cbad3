namespace Game.Tools;

/// <summary>The parts of a frame that the benchmark measures one by one.</summary>
public enum FightPart
{
    Sky,
    Scenery,
    RoadObjects,
    Enemies,
    Crowd,
    Shots,

    /// <summary>All quads in the world: shadows, particles, trails, numbers and health bars.</summary>
    Effects,
    Ui,
}
