using System.Globalization;
using Game.Tools;

namespace Vask;

/// <summary>The parsed command-line arguments.</summary>
internal sealed record CommandLine
{
    public const string Help = """
        vask                    play the game
          --auto LEVELS         let the automatic player play this many levels; fails on a logged error or warning
            --steering best|worst|none|left|right|late
                                how well it steers (default best)
            --meta on|off       off: it buys only the six upgrades and does only what tutorials force
            --savings on|off    off: it enters every hard era without diamonds
          --monkey SECONDS      tap and drag at random for this much game time; fails on an error or a dead end
          --gallery PAGE        show one screen, dialog or road object; "list" prints the page names
          --gallery all --film DIR
                                save every page as DIR/<page>.png and fail on any logged error;
                                a pattern such as 'road-*,home' selects some of the pages
          --check               load all content and report every error
          --bench               measure frames, garbage, openings, memory and the start
            --only SECTIONS     only some of them, such as "fight,menu"
          --write-levels DIR    generate the level files in a content folder
            --only SET          only one set of levels, such as "eras"
        options
          --headless            run without a window, as fast as possible
          --shot FILE           save a screenshot and exit; needs no display
          --film DIR            save numbered screenshots at regular intervals and exit
          --every SECONDS       interval for --film (default 0.5)
          --at SECONDS          game time until --shot, or the length of --film (default 3);
                                a gallery page is captured when it is ready, plus this time if given
          --late                start --auto or --monkey from a late game with plenty of every currency
          --uneven              play --headless at an uneven frame rate, as on a busy computer
          --audit               fail if a save holds a payment without its goods; with --data, also check that
                                the game starts with everything that its save held when it was written
          --opengl              draw with OpenGL even without a graphics card, to see what players with one see
          --log                 enable verbose logging
          --data DIR            folder of the saved game; the gallery ignores it
          --seed NUMBER         random seed
          --size WIDTHxHEIGHT   window size (default 540x960, adapted to the display)
        """;

    public int Auto { get; init; }

    public AutoPlayOptions AutoPlay { get; init; } = new();

    public int Monkey { get; init; }

    public bool Late { get; init; }

    public bool Uneven { get; init; }

    public bool Audit { get; init; }

    public string? Gallery { get; init; }

    public bool Check { get; init; }

    public bool Bench { get; init; }

    public string? WriteLevels { get; init; }

    public string? Only { get; init; }

    public bool Headless { get; init; }

    public string? Shot { get; init; }

    public string? Film { get; init; }

    public float Every { get; init; } = 0.5f;

    public float? At { get; init; }

    public bool OpenGl { get; init; }

    public bool Log { get; init; }

    public string? Data { get; init; }

    public int? Seed { get; init; }

    public int Width { get; init; } = 540;

    public int Height { get; init; } = 960;

    /// <summary>True if the size was asked for. The window otherwise adapts to the display.</summary>
    public bool HasSize { get; init; }

    /// <summary>True if a person is expected to watch, and to dismiss a message box.</summary>
    public bool IsInteractive => !IsTool && !Headless && WriteLevels == null;

    /// <summary>Tools must be reproducible, so they default to a fixed seed and an in-memory save.</summary>
    public bool IsTool => IsScripted || Gallery != null || Check || Bench || TakesScreenshots;

    public bool IsScripted => Auto > 0 || Monkey > 0;

    /// <summary>Other scripts look before they tap, and expect a purchase to be complete at once.</summary>
    public bool IsPlayedByHand => !IsTool || Monkey > 0;

    public bool IsTimedStart => this is { Bench: true, Only: StartBenchmark.ChildSection };

    public bool TakesScreenshots => Shot != null || Film != null;

    /// <summary>Null for an in-memory save. Gallery pages overwrite the saved game, so they never get a folder.</summary>
    /// <remarks>Only a person gets the default folder: a headless run's stepped clock would set the dates in the real save back.</remarks>
    public string? DataFolder =>
        Gallery != null || (Bench && !IsTimedStart) ? null : Data ?? (IsInteractive ? Installation.DefaultDataFolder : null);

    /// <exception cref="FormatException">An option is unknown, or its value is missing or invalid.</exception>
    public static CommandLine Parse(string[] args)
    {
        var line = new CommandLine();
        var rest = new Queue<string>(args);
        while (rest.TryDequeue(out string? option))
        {
            line = option switch
            {
                "--headless" => line with { Headless = true },
                "--check" => line with { Check = true },
                "--bench" => line with { Bench = true },
                "--opengl" => line with { OpenGl = true },
                "--log" => line with { Log = true },
                "--gallery" => line with { Gallery = TakeValue(rest) ?? "list" },
                "--auto" => line with { Auto = Number(option, rest) },
                "--steering" => line with { AutoPlay = line.AutoPlay with { Steering = (Steering)Choice(option, rest, "best", "worst", "none", "left", "right", "late") } },
                "--meta" => line with { AutoPlay = line.AutoPlay with { UsesMeta = Choice(option, rest, "on", "off") == 0 } },
                "--savings" => line with { AutoPlay = line.AutoPlay with { HasSavings = Choice(option, rest, "on", "off") == 0 } },
                "--monkey" => line with { Monkey = Number(option, rest) },
                "--audit" => line with { Audit = true },
                "--late" => line with { Late = true },
                "--uneven" => line with { Uneven = true },
                "--write-levels" => line with { WriteLevels = Text(option, rest) },
                "--only" => line with { Only = Text(option, rest) },
                "--shot" => line with { Shot = Text(option, rest) },
                "--film" => line with { Film = Text(option, rest) },
                "--every" => line with { Every = Seconds(option, rest) },
                "--at" => line with { At = Seconds(option, rest) },
                "--data" => line with { Data = Text(option, rest) },
                "--seed" => line with { Seed = Number(option, rest) },
                "--size" => line.WithSize(Text(option, rest)),
                _ => throw new FormatException($"Unknown option {option}."),
            };
        }

        return line is { Late: true } and ({ Data: not null } or { Auto: 0, Monkey: 0 })
            ? throw new FormatException("--late needs --auto or --monkey, and can't be used with --data, whose saved game it would replace.")
            : line;
    }

    /// <returns>The process exit code.</returns>
    public static int ReportError(string message)
    {
        Console.Error.WriteLine(message);
        return 2;
    }

    private static string? TakeValue(Queue<string> rest) =>
        rest.TryPeek(out string? next) && !next.StartsWith("--") ? rest.Dequeue() : null;

    private static string Text(string option, Queue<string> rest) =>
        TakeValue(rest) ?? throw new FormatException($"{option} needs a value.");

    /// <returns>The index of the value among <paramref name="choices"/>.</returns>
    private static int Choice(string option, Queue<string> rest, params string[] choices) =>
        Text(option, rest) is var value && Array.IndexOf(choices, value) is >= 0 and var index
            ? index
            : throw new FormatException($"{option} needs one of {string.Join(", ", choices)}, not '{value}'.");

    private static int Number(string option, Queue<string> rest) =>
        Text(option, rest) is var value && int.TryParse(value, CultureInfo.InvariantCulture, out int number) && number >= 0
            ? number
            : throw new FormatException($"{option} needs a number, not '{value}'.");

    private static float Seconds(string option, Queue<string> rest) =>
        Text(option, rest) is var value && float.TryParse(value, CultureInfo.InvariantCulture, out float number) && number is >= 0 and < 1e6f
            ? number
            : throw new FormatException($"{option} needs seconds, not '{value}'.");

    private CommandLine WithSize(string value) =>
        value.Split('x') is [var width, var height] && int.TryParse(width, out int x) && int.TryParse(height, out int y) &&
        x is > 0 and < 10000 && y is > 0 and < 10000
            ? this with { Width = x, Height = y, HasSize = true }
            : throw new FormatException($"--size needs something like 540x960, not '{value}'.");
}
