using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>All that a host takes from outside.</summary>
public record HostOptions
{
    public int Seed { get; init; } = 1;

    /// <summary>Dates and the time zone.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Where preferences and other small files are kept.</summary>
    public IStore Store { get; init; } = new MemoryStore();

    /// <summary>Who answers web requests; null for the real network.</summary>
    public HttpMessageHandler? Web { get; init; }

    /// <summary>The folder with all that is loaded at run time.</summary>
    public string Content { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The window's size in pixels, where no device tells it.</summary>
    public Vector2 Window { get; init; } = new(540, 960);

    public IDevice? Device { get; init; }

    /// <summary>The game's code: its static notifications are emptied when the host ends.</summary>
    public Assembly? Game { get; init; }
}
