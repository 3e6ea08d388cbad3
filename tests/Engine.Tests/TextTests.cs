/*
 * Checks text from markup to vertices: tag parsing, wrapping, automatic sizing, alignment, letter
 * styles, typing effects and the batching of a whole menu. Most tests set up a Label and inspect
 * its Letters, the laid-out result; the drawing tests pass it to a QuadRecorder and look at the
 * vertices, four for each quad. Font.Measure returns widths for font size 1, so expected widths
 * are multiplied by the font size.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _log = [];

    /// <summary>
    /// The sink is static, so Dispose clears it again; otherwise later log lines would still go to
    /// a finished test's list.
    /// </summary>
    public TextTests() => Log.Sink = line => _log.Add(line.Text);

    public void Dispose()
    {
        Log.Sink = null;
        _host.Dispose();
    }

    /// <summary>
    /// An icon counts as one letter with the character \0. C# reads "\05\0" as three characters:
    /// icon, 5, icon. Unknown tags and bad values stay visible as typed, while a stray closing tag
    /// is dropped.
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b>c", "abc")]
    [InlineData("<b><i>a</b>b", "ab")]
    [InlineData("</b>a", "a")]
    [InlineData("<size=40%><color=#251F33B3>(PERMANENT)", "(PERMANENT)")]
    [InlineData("<mspace=.8em><align=\"center\">a<space=1em>b", "ab")]
    [InlineData("a\r\nb", "a\nb")]
    [InlineData("<sprite name=\"Coin\">5<sprite name=\"Coin\" tint>", "\05\0")]
    [InlineData("<player>", "<player>")]
    [InlineData("1 < 2 > 1, <>", "1 < 2 > 1, <>")]
    [InlineData("<color=nothing>a<size=x>b<size=-5>", "<color=nothing>a<size=x>b<size=-5>")]
    [InlineData("<b", "<b")]
    [InlineData("<sprite name=>a", "<sprite name=>a")]
    [InlineData("<sprite name=\">a", "a")]
    public void ValidTagsAreStrippedAndInvalidOnesStayAsText(string text, string read)
    {
        Assert.Equal(read, Read(new Label { Text = text }));
        // With RichText off the tags stay, but carriage returns are still removed.
        Assert.Equal(text.Replace("\r", ""), Read(new Label { Text = text, RichText = false }));
    }

    [Fact]
    public void CapitalsAreOnlyDrawn()
    {
        var label = new Label { Text = "Ära <b>2</b> b" };
        Assert.Equal("Ära 2 b", Read(label));
        label.AllCaps = true;
        // The capitals exist only in the letters; Text still returns what was assigned.
        Assert.Equal(("ÄRA 2 B", "Ära <b>2</b> b"), (Read(label), label.Text));
    }

    [Fact]
    public void NestedTagsApplyUntilTheirClosingTag()
    {
        // Percentages refer to the label's FontSize and not to the enclosing tag: 200% inside 50%
        // gives twice the normal width, not the normal one. Each closing tag returns to the size
        // before it, and 10 without a percent sign is an absolute size, a tenth of 100.
        var letters = new Label { Text = "a<size=50%>a<size=200%>a</size>a</size>a<size=10>a", FontSize = 100 }.Letters.ToArray();
        float normal = letters[0].Width;
        Assert.Equal([normal, normal / 2, normal * 2, normal / 2, normal, normal / 10], letters.Select(letter => letter.Width), Near);
        Assert.All(letters, letter => Assert.Equal(letters[0].Baseline, letter.Baseline));
    }

    [Fact]
    public void MissingIconIsLoggedOnce()
    {
        for (int i = 0; i < 3; i++)
        {
            // Each pass makes a new label, so the log has to be limited across labels. The missing
            // icon leaves no letter behind, just the digit.
            Assert.Equal($"{i}", Read(new Label { Text = $"<sprite name=\"Nowhere\">{i}" }));
        }

        Assert.Single(_log, line => line.Contains("Nowhere"));
    }

    [Theory]
    [InlineData("A few words that need several lines to stand in", 300, 3)]
    [InlineData("Unbreakablewordsarebrokenwheretheymustbe", 300, 3)]
    [InlineData("one\n\nthree", 300, 3)]
    public void LinesWrapBetweenWordsAndStayInsideTheLabel(string text, float width, int lines)
    {
        var label = new Label { Text = text, WordWrap = true, Size = new(width, 100), Align = Anchor.TopLeft };
        var letters = label.Letters.ToArray();
        // Wrapping only assigns line numbers; it neither adds nor removes characters.
        Assert.Equal(text, Read(label));
        Assert.InRange(letters[^1].Line + 1, lines, lines + 1);
        // Coordinates are centered on the label, so its edges lie at plus and minus half the
        // width. Invisible letters such as a space at a line's end are exempt.
        Assert.All(letters.Where(letter => letter.IsVisible), letter =>
            Assert.InRange(letter.Left + letter.Width, -width / 2, width / 2));
        // Texts without spaces skip this loop, because they have to break inside a word or at a
        // newline.
        for (int i = 1; i < letters.Length && text.Contains(' '); i++)
        {
            Assert.True(letters[i].Line == letters[i - 1].Line || letters[i - 1].Character == ' ');
        }
    }

    [Fact]
    public void BalancingLeavesNoWordAloneOnTheLastLine()
    {
        const string text = "one two three four five six";
        // The width is 3% short of the whole text at size 40, so plain wrapping moves "six" alone
        // to the second line. Balancing must take "five" along.
        float width = Font.Default.Measure(text) * 40 * 0.97f;
        Label Create(bool balances) => new() { Text = text, FontSize = 40, WordWrap = true, BalancesLines = balances, Size = new(width, 200) };

        Assert.Equal(0, Create(false).Letters[text.IndexOf("five")].Line);
        var balanced = Create(true).Letters;
        Assert.Equal((1, 1), (balanced[text.IndexOf("five")].Line, balanced[^1].Line));
    }

    [Theory]
    [InlineData("Short", 500, 100, false, 80, 80)]
    [InlineData("A text that is too long for one line", 500, 100, false, 20, 40)]
    [InlineData("A text that takes two lines here", 400, 130, true, 35, 60)]
    [InlineData("Unbreakablewords stay whole", 300, 300, true, 25, 50)]
    [InlineData("Low", 500, 40, false, 30, 45)]
    public void AutoSizeFitsTheRectangle(string text, float width, float height, bool wraps, float minSize, float maxSize)
    {
        var label = new Label { Text = text, Size = new(width, height), WordWrap = wraps, AutoSize = new(10, 80) };
        var letters = label.Letters.ToArray();
        // Recovers the chosen font size from the first letter: its laid-out width divided by its
        // width at size 1.
        float size = letters[0].Width / Font.Default.Measure(text.AsSpan(0, 1));
        Assert.InRange(size, minSize, maxSize);
        Assert.All(letters.Where(letter => letter.IsVisible), letter =>
        {
            Assert.InRange(letter.Left, -width / 2, width / 2);
            Assert.InRange(letter.Left + letter.Width, -width / 2, width / 2);
            Assert.InRange(letter.Baseline, -height / 2, height / 2);
        });
        // Pairs each letter with the one before it. Unlike the wrapping test this has no
        // exemption, so a long word must shrink the text instead of being split.
        Assert.All(letters.Skip(1).Zip(letters), pair => Assert.True(pair.First.Line == pair.Second.Line || pair.Second.Character == ' '));
    }

    [Fact]
    public void AlignmentPositionsTheText()
    {
        Anchor[] pins = [Anchor.BottomLeft, Anchor.Center, Anchor.TopRight];
        var centers = pins.Select(pin => CenterOf(new Label { Text = "H", Size = new(400, 200), Align = pin, TextStyle = TextStyle.Plain })).ToArray();
        Assert.True(Vector2.Distance(Vector2.Zero, centers[1]) < 0.1f, centers[1].ToString());
        // The two corner positions must mirror each other around the label's center.
        Assert.True(Vector2.Distance(-centers[0], centers[2]) < 0.1f);
        // The right edge is at 400 / 2 = 200 and the top at 200 / 2 = 100, so the letter sits
        // slightly inside both.
        Assert.InRange(centers[2].X, 180, 195);
        Assert.InRange(centers[2].Y, 70, 80);

        static Vector2 CenterOf(Label label)
        {
            var letter = label.Letters[0];
            // The middle of a capital lies half the cap height above the baseline.
            return new(letter.Left + letter.Width / 2, letter.Baseline + label.FontSize * Font.Default.CapHeight / 2);
        }
    }

    [Fact]
    public void LayoutUsesTheMeasuredTextSize()
    {
        var label = new Label { Text = "Width", FontSize = 50, TextStyle = TextStyle.Plain };
        var row = Scenes.Add(new Canvas { Children = [new Element { Size = new(0, 100), Layout = new Row(), Fitter = new ContentFitter(true, false), Children = [label] }] });
        // ActualSize is updated by the layout during a step, so each text change needs one before
        // it is read.
        _host.Step();
        Assert.Equal(Font.Default.Measure("Width") * 50, label.ActualSize.X, 0.01f);
        // The parts 12, "34" and 5 with format 00 give "123405".
        label.Write($"{12}{"34"}{5:00}");
        _host.Step();
        Assert.Equal("123405", label.Text);
        Assert.Equal(Font.Default.Measure("123405") * 50, label.ActualSize.X, 0.01f);
        row.Destroy();
    }

    [Fact]
    public void TabularDigitsHaveEqualWidths()
    {
        var font = Font.Default;
        // Shows that digits differ in width by default; without that the next check would prove
        // nothing.
        Assert.NotEqual(font.Measure("1111"), font.Measure("7407"));
        Assert.Equal(font.Measure("1111", tabularDigits: true), font.Measure("7407", tabularDigits: true), 1e-4f);
        // The pair AV is kerned, so its width is not the sum of its letters.
        Assert.NotEqual(font.Measure("A") + font.Measure("V"), font.Measure("AV"));
    }

    [Fact]
    public void FontReportsWhichGlyphsItHas()
    {
        Assert.All("Aé9%", letter => Assert.True(Font.Default.HasGlyph(letter)));
        Assert.False(Font.Default.HasGlyph('漢'));
        // Characters without a glyph still remain in Letters.
        Assert.Equal("漢字", Read(new Label { Text = "漢字" }));
    }

    [Fact]
    public void LetterStylesSurviveATextChange()
    {
        var label = new Label { Text = "ab", FontSize = 50 };
        // The style belongs to the letter's index, so it outlives the text it was set on.
        label.GetLetterStyle(1).Offset = new(0, 30);
        label.Text = "cd";
        Assert.Equal(30, label.GetLetterStyle(1).Offset.Y);

        float high = 0;
        // The modifier sees positions before the style's offset is added, which is why 30 is added
        // to the expected height below.
        label.LetterModifier += letters => high = letters[1].BottomLeft.Y;
        var vertices = new QuadRecorder().Take(label);
        Assert.Equal(high + 30, vertices[4 * 5].Position.Y, 0.01f); // the second letter's fill quad, after two shadows, two outlines and one fill
    }

    [Fact]
    public void TypeToRevealsLettersInOrder()
    {
        var label = Scenes.Add(new Label { TextStyle = TextStyle.Plain });
        label.TypeTo("0123456789", 1);
        var recorder = new QuadRecorder();
        Assert.Empty(recorder.Take(label));
        _host.Run(0.55f);
        // Ten letters in one second make 5.5 after 0.55 seconds, and only the five complete ones
        // are drawn.
        Assert.Equal(5 * 4, recorder.Take(label).Length);
        _host.Run(0.6f);
        Assert.Equal(10 * 4, recorder.Take(label).Length);

        label.TypeTo("0123456789", 1, scramble: true);
        // Scrambling draws all ten letters from the start.
        Assert.Equal(10 * 4, recorder.Take(label).Length);
        label.Text = "ab";
        // Assigning Text ends the effect, so both new letters appear at once.
        Assert.Equal(2 * 4, recorder.Take(label).Length);
    }

    [Fact]
    public void UpdatingNumbersDoesNotAllocate()
    {
        var labels = Enumerable.Range(0, 40).Select(_ => new Label { Size = new(200, 50), AutoSize = new(20, 40) }).ToArray();
        var recorder = new QuadRecorder();
        var font = Font.Default;
        var vertices = new Vertex[Font.MaxQuadCount(8, TextStyle.Outlined) * 4];
        // These two passes warm up buffers and caches, so that the measured pass repeats numbers
        // already seen.
        Count(0);
        Count(100);

        // The counter covers only the current thread, so tests running in parallel don't disturb
        // it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Count(0);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Count(int from)
        {
            for (int number = from; number < from + 100; number++)
            {
                foreach (var label in labels)
                {
                    label.Write($"x{number} {number / 7f:0.0}%<sprite name=\"Coin\">");
                    recorder.Draw(label);
                }

                font.Write("-123", default, Vector3.UnitX, Vector3.UnitY, Color.White, TextStyle.Outlined, vertices);
            }
        }
    }

    [Fact]
    public void FontWritesQuadsInWorldSpace()
    {
        Span<Vertex> vertices = new Vertex[Font.MaxQuadCount(3, TextStyle.Plain) * 4];
        int count = Font.Default.Write("H H", new(1, 2, 3), new(0, 0, 2), new(0, 2, 0), Color.White, TextStyle.Plain, vertices);
        // The space has no quad, which leaves two letters with four vertices each.
        Assert.Equal(8, count);
        // Corner 0 of the first quad and corner 2 of the second lie opposite each other, so their
        // midpoint is the center of the text.
        var center = (vertices[0].Position + vertices[6].Position) / 2;
        Assert.True(Vector3.Distance(new(1, 2, 3), center) < 0.06f, center.ToString());
        // The right vector points along Z, so the second letter must lie further along it.
        Assert.True(vertices[4].Position.Z > vertices[0].Position.Z);
    }

    [Fact]
    public void MenuIsOneDrawCallAndIsNotRebuiltWhileUnchanged()
    {
        var canvas = Scenes.Add(new Canvas());
        for (int i = 0; i < 40; i++)
        {
            canvas.Add(new Image { Size = new(100), Children = [new Label { Text = $"{i}<sprite name=\"Coin\">" }] });
            canvas.Add(new Image { Sprite = Assets.Get<Sprite>("panel"), Size = new(200) });
        }

        var frame = new Frame();
        _host.Step();
        _host.Ui.Draw(frame);
        // Plain images, panel sprites, letters and icons must all end up in one quad command.
        var command = Assert.Single(frame.Commands.Items.ToArray(), command => command.Kind == DrawCommandKind.Quads);
        int version = command.Vertices!.Version;
        _host.Step();
        _host.Ui.Draw(frame);
        // The vertices are those of the first draw; an equal version after another step and draw
        // shows that they were not rewritten.
        Assert.Equal(version, command.Vertices.Version);
    }

    private static bool Near(float a, float b) => MathF.Abs(a - b) < 0.01f;

    /// <summary>
    /// Reads Letters rather than Text, so the result shows the effect of tags, icons and capitals.
    /// </summary>
    private static string Read(Label label) => string.Concat(label.Letters.ToArray().Select(letter => letter.Character));

    /// <summary>Records the quads that a label writes.</summary>
    private sealed class QuadRecorder : QuadWriter
    {
        private readonly StructList<Vertex> _vertices = new();

        /// <summary>
        /// Ignores the texture, so quads of all textures land in one list in drawing order. The
        /// caller fills the returned span.
        /// </summary>
        public override Span<Vertex> Add(Texture texture, int quadCount) => _vertices.Add(quadCount * 4);

        public void Draw(Label label)
        {
            // Clearing instead of creating a new list lets the allocation test reuse the storage.
            _vertices.Clear();
            label.CallPaint(this);
        }

        public Vertex[] Take(Label label)
        {
            Draw(label);
            // Copies the vertices because the next Draw clears the list; the copy allocates, so
            // the allocation test calls Draw instead.
            return _vertices.Items.ToArray();
        }
    }
}
