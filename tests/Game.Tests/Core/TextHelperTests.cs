using System.Text.Json;
using Engine;
using Game.Core;

namespace Game.Tests.Core;

public sealed class TextHelperTests
{
    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "1.50 KB")]
    [InlineData(1048576, "1.00 MB")]
    [InlineData(1073741823, "1024.00 MB")]
    [InlineData(1073741824, "1.00 GB")]
    public void FormatsByteSizes(ulong size, string text) => Assert.Equal(text, StringUtils.FormatSize(size));

    [Theory]
    [InlineData("1.05:30:00", "1d 5h", "1d", "1<size=70%>D</size> 5<size=70%>H</size>")]
    [InlineData("02:05:09", "2h 5m", "2h", "2<size=70%>H</size> 5<size=70%>M</size>")]
    [InlineData("00:01:01", "1m 1s", "1m", "1<size=70%>M</size> 1<size=70%>S</size>")]
    [InlineData("00:00:59", "0m 59s", "0m", "59<size=70%>S</size>")]
    public void FormatsDurations(string span, string two, string one, string small)
    {
        var time = TimeSpan.Parse(span);
        Assert.Equal((two, one, small), (DateUtils.GetFormattedTimeSpan(time), DateUtils.GetFormattedTimeSpanSimplified(time), TimeUtils.TimespanToString(time, 70)));
    }

    [Fact]
    public void FillsTemplatesAndTags()
    {
        var skill = new Skill();
        Assert.Equal("Hits 12 foes, 1.5 s, <f: missing>", StringUtils.ReplaceFieldsWithValues(skill, "Hits < F: Count > foes, <field:_seconds> s, <f: missing>"));
        Assert.Equal("<color=#FF7F00>x</color>", "x".Color(new Color(1, 0.5f, 0)));
        Assert.Equal("<sprite name=\"Coin\">", "Coin".SpriteName());
    }

    [Theory]
    [InlineData(1.2f, 1)]
    [InlineData(1.25f, 1.5f)]
    [InlineData(-1.25f, -1.5f)]
    public void RoundsToHalves(float value, float half) => Assert.Equal(half, value.RoundToMidpoint());

    [Fact]
    public void ChangesOneHsvComponentOfAColor()
    {
        var orange = new Color(0.8f, 0.4f, 0.2f, 0.5f);
        AssertColor(new(0.8f, 0.8f, 0.8f), orange.WithSaturation(0));
        AssertColor(new(0.4f, 0.2f, 0.1f), orange.WithValue(0.4f));
        AssertColor(new(0.1f, 0.2f, 0.4f), new Color(0.2f, 0.4f, 0.8f).WithValue(0.4f));
    }

    [Fact]
    public void SerializableGuidRoundTripsThroughHexAndJson()
    {
        const string Text = "803BEEE04AD96DA5EAB6BD9ADB281146";
        var key = SerializableGuid.FromHexString(Text.ToLowerInvariant());
        Assert.Equal(Text, key.ToHexString());
        Assert.Equal(Guid.Parse("803BEEE0-6DA5-4AD9-9ABD-B6EA461128DB"), key.ToGuid());
        Assert.Equal(key, new SerializableGuid(key.ToGuid()));
        Assert.Equal(SerializableGuid.Empty, SerializableGuid.FromHexString(Text[1..]));
        const string Record = """{"Part1":2151411424,"Part2":1255763365,"Part3":3937844634,"Part4":3676836166}""";
        Assert.Equal(Record, JsonSerializer.Serialize(key));
        Assert.Equal((key, key), (JsonSerializer.Deserialize<SerializableGuid>(Record), JsonSerializer.Deserialize<SerializableGuid>($"\"{Text}\"")));
        Assert.StartsWith("4", SerializableGuid.NewGuid().ToHexString()[8..]);
    }

    private static void AssertColor(Color expected, Color actual)
    {
        Assert.Equal(expected.R, actual.R, 3);
        Assert.Equal(expected.G, actual.G, 3);
        Assert.Equal(expected.B, actual.B, 3);
        Assert.Equal(expected.A, actual.A);
    }

    private sealed class Skill
    {
        public int Count = 12;
        private readonly float _seconds = 1.5f;

        public override string ToString() => $"{Count} {_seconds}";
    }
}
