/*
 * Compares text helpers with exact strings: durations, field templates, rich text tags and the
 * forms of SerializableGuid. No host is needed, as these calls depend only on their arguments.
 */
using System.Text.Json;
using Engine;
using Game.Core;
using Game.Extras;

namespace Game.Tests.Core;

public sealed class TextHelperTests
{
    /// <summary>
    /// Only the two largest units appear and the rest is cut off: 1 day 5:30 gives "1d 5h". Below a
    /// minute the plain forms keep "0m", while the tagged form drops it.
    /// </summary>
    [Theory]
    [InlineData("1.05:30:00", "1d 5h", "1d", "1<size=70%>D</size> 5<size=70%>H</size>")]
    [InlineData("02:05:09", "2h 5m", "2h", "2<size=70%>H</size> 5<size=70%>M</size>")]
    [InlineData("00:01:01", "1m 1s", "1m", "1<size=70%>M</size> 1<size=70%>S</size>")]
    [InlineData("00:00:59", "0m 59s", "0m", "59<size=70%>S</size>")]
    public void FormatsDurations(string span, string two, string one, string small)
    {
        var time = TimeSpan.Parse(span);
        string capitals = new(TimeUtils.TimespanToString(time, 70, stackalloc char[TimeUtils.MaxLength]));
        Assert.Equal((two, one, small), (DateUtils.GetFormattedTimeSpan(time), DateUtils.GetFormattedTimeSpanSimplified(time), capitals));
    }

    [Fact]
    public void FillsTemplatesAndTags()
    {
        var skill = new Skill();
        // Spaces inside the brackets are allowed and private fields are found. A tag with an
        // unknown field stays as it was.
        Assert.Equal("Hits 12 foes, 1.5 s, <f: missing>", StringUtils.ReplaceFieldsWithValues(skill, "Hits < F: Count > foes, <field:_seconds> s, <f: missing>"));
        // Half of 255 is 127.5, which is cut to 127 (7F).
        Assert.Equal("<color=#FF7F00>x</color>", "x".Color(new Color(1, 0.5f, 0)));
        Assert.Equal("<sprite name=\"Coin\">", "Coin".SpriteName());
    }

    [Fact]
    public void SerializableGuidRoundTripsThroughHexAndJson()
    {
        const string Text = "803BEEE04AD96DA5EAB6BD9ADB281146";
        var key = SerializableGuid.FromHexString(Text.ToLowerInvariant());
        Assert.Equal(Text, key.ToHexString());
        // A Guid stores its fields in another byte order: 4AD96DA5 has its halves swapped, and
        // EAB6BD9A is reversed to 9ABDB6EA.
        Assert.Equal(Guid.Parse("803BEEE0-6DA5-4AD9-9ABD-B6EA461128DB"), key.ToGuid());
        Assert.Equal(key, new SerializableGuid(key.ToGuid()));
        // With 31 digits the text is not a valid key and gives Empty, not an exception.
        Assert.Equal(SerializableGuid.Empty, SerializableGuid.FromHexString(Text[1..]));
        const string Record = """{"Part1":2151411424,"Part2":1255763365,"Part3":3937844634,"Part4":3676836166}""";
        Assert.Equal(Record, JsonSerializer.Serialize(key));
        Assert.Equal((key, key), (JsonSerializer.Deserialize<SerializableGuid>(Record), JsonSerializer.Deserialize<SerializableGuid>($"\"{Text}\"")));
        // Because of the swapped halves, the version digit of a random Guid lands at index 8.
        Assert.StartsWith("4", SerializableGuid.NewGuid().ToHexString()[8..]);
    }

    private sealed class Skill
    {
        public int Count = 12;
        private readonly float _seconds = 1.5f;

        public override string ToString() => $"{Count} {_seconds}";
    }
}
