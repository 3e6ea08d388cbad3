using System.Numerics;

namespace Engine;

/// <summary>The external dependencies and settings of a host.</summary>
public record HostOptions
{
    /// <summary>It takes this many times as long as any reaction to notice that the screen has changed, and to stop tapping.</summary>
    public const float ReactionsToStopTapping = 2.5f;

    public int Seed { get; init; } = 1;

    /// <summary>The source of dates, <see cref="Time.Uptime"/> and the time zone.</summary>
    public TimeProvider Clock { get; init; } = new SystemClock();

    /// <summary>Storage for preferences and other small files.</summary>
    public IStore Store { get; init; } = new MemoryStore();

    /// <summary>Handles web requests; null uses the real network.</summary>
    public HttpMessageHandler? HttpHandler { get; init; }

    /// <summary>The root folder of runtime assets.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The window size in pixels, used when there is no device.</summary>
    public Vector2 WindowSize { get; set; } = new(540, 960);

    /// <summary>
    /// How many seconds a control must have been where it is, and under the resting pointer, before a press counts; an earlier
    /// press was meant for what was there before. The default suits scripts, which look before they tap.
    /// </summary>
    public float ReactionSeconds { get; init; }

    public IDevice? Device { get; init; }

    /// <summary>If set, the caller disposes them.</summary>
    public UiAssets? UiAssets { get; init; }
}
