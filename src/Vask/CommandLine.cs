using System.Globalization;

namespace Vask;

/// <summary>What the program was asked to do.</summary>
internal sealed record CommandLine
{
    public const string Help = """
        vask                    play
          --auto LEVELS         let the automatic player play so many levels
          --gallery PAGE        show one screen, dialog or road object; "list" names them all
          --check               read all of the content and name every mistake in it
          --bench               measure a full fight
          --write-levels DIR    write the level files of all eras into a content folder
        and with these
          --headless            without a window, as fast as it goes
          --shot FILE           draw without a display, write a picture after --at seconds and end
          --film DIR            the same, with a picture every so often until --at
          --every SECONDS       between the pictures of a film (default 0.5)
          --at SECONDS          of the game (default 3)
          --log                 write everything that happens in the game
          --data DIR            where the saved game lies
          --seed NUMBER         the same number, the same chances
          --size WIDTHxHEIGHT   of the window (default 540x960)
        """;

    public int Auto { get; init; }

    public string? Gallery { get; init; }

    public bool Check { get; init; }

    public bool Bench { get; init; }

    public string? WriteLevels { get; init; }

    public bool Headless { get; init; }

    public string? Shot { get; init; }

    public string? Film { get; init; }

    public float Every { get; init; } = 0.5f;

    public float At { get; init; } = 3;

    public bool Log { get; init; }

    public string? Data { get; init; }

    public int? Seed { get; init; }

    public int Width { get; init; } = 540;

    public int Height { get; init; } = 960;

    /// <exception cref="FormatException">An option is unknown, or its value is missing or wrong.</exception>
    public static CommandLine Read(string[] words)
    {
        var line = new CommandLine();
        var rest = new Queue<string>(words);
        while (rest.TryDequeue(out string? option))
        {
            line = option switch
            {
                "--headless" => line with { Headless = true },
                "--check" => line with { Check = true },
                "--bench" => line with { Bench = true },
                "--log" => line with { Log = true },
                "--gallery" => line with { Gallery = ValueIn(rest) ?? "list" },
                "--auto" => line with { Auto = Number(option, rest) },
                "--write-levels" => line with { WriteLevels = Text(option, rest) },
                "--shot" => line with { Shot = Text(option, rest) },
                "--film" => line with { Film = Text(option, rest) },
                "--every" => line with { Every = Seconds(option, rest) },
                "--at" => line with { At = Seconds(option, rest) },
                "--data" => line with { Data = Text(option, rest) },
                "--seed" => line with { Seed = Number(option, rest) },
                "--size" => line.WithSize(Text(option, rest)),
                _ => throw new FormatException($"{option} is unknown."),
            };
        }

        return line;
    }

    private static string? ValueIn(Queue<string> rest) =>
        rest.TryPeek(out string? next) && !next.StartsWith("--") ? rest.Dequeue() : null;

    private static string Text(string option, Queue<string> rest) =>
        ValueIn(rest) ?? throw new FormatException($"{option} needs a value.");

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
            ? this with { Width = x, Height = y }
            : throw new FormatException($"--size needs something like 540x960, not '{value}'.");
}
