/*
 * Writes JSON tables into a temporary content folder and loads them through Tables, which fills
 * the fields of Row and Kind. The tests cover defaults, sharing by name, and error messages that
 * name both the file and the cause.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests;

public sealed class TableTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Host _host;

    /// <summary>
    /// Field initializers run before the constructor body, so the folder exists when the host
    /// receives its path.
    /// </summary>
    public TableTests() => _host = new(new HostOptions { ContentFolder = _folder.Path });

    public void Dispose()
    {
        // The host goes first because it uses the folder that is deleted next.
        _host.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void FieldsKeepTheirDefaultsAndTablesAreSharedByName()
    {
        // A Kind can be given by table name or as an inline object, and one array may mix both.
        Write("one", """{ "Kind": "big", "Others": ["big", { "Health": 7 }], "Position": [1, 2, 3], "Color": "#FF0000" } // comments are allowed""");
        Write("big", """{ "Name": "Big" }""");
        var one = Tables.Get<Row>("one");
        Assert.Equal(("Big", 4), (one.Kind.Name, one.Kind.Health));
        // The name "big" yields one shared instance wherever it is used, so a change to it shows
        // in all its users.
        Assert.Same(one.Kind, one.Others[0]);
        Assert.Same(one.Kind, Tables.Get<Kind>("big"));
        Assert.Equal((7, new Vector3(1, 2, 3), new Color(1, 0, 0)), (one.Others[1].Health, one.Position, one.Color));
    }

    [Theory]
    [InlineData("""{ }""", "Kind is missing")]
    [InlineData("""{ "Kind": "nowhere" }""", "tables/nowhere.json")]
    [InlineData("""{ "Kind": { "Helth": 1 } }""", "Helth")]
    [InlineData("""{ "Kind": { "Next": { "Name": null } } }""", "Kind.Next.Name is missing")]
    [InlineData("""{ "Kind": { }, "Position": [1, 2] }""", "3 numbers")]
    [InlineData("""{ "Kind": { }, "Model": "nothing" }""", "models/nothing.glb")]
    [InlineData("""{ "Kind": "loop" }""", "circular reference")]
    [InlineData("""{ "Kind": """, "bad.json")]
    [InlineData("", "bad.json")]
    public void InvalidTableThrowsNamingTheFileAndTheCause(string text, string expected)
    {
        // This table refers to itself; just the case with "Kind": "loop" reaches it.
        Write("loop", """{ "Next": "loop" }""");
        Write("bad", text);
        string message = Assert.Throws<InvalidDataException>(() => Tables.Get<Row>("bad")).Message;
        Assert.Contains("tables/bad.json", message);
        Assert.Contains(expected, message);

        Write("bad", """{ "Kind": { } }"""); // the failure must not be cached
        Assert.Equal(4, Tables.Get<Row>("bad").Kind.Health);
    }

    private void Write(string table, string text) => _folder.Write($"tables/{table}.json", Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Kind must be present, while Others, Position and Color may be left out and keep their
    /// initial values.
    /// </summary>
    private sealed class Row
    {
        public Kind Kind = null!;
        public Kind[] Others = [];
        public Vector3 Position = default;
        public Color Color = default;
        /// <summary>
        /// Without this attribute a missing Model would count as an error, as a missing Kind does.
        /// </summary>
        [Optional]
        public Model Model = null!;
    }

    [Table]
    private sealed class Kind
    {
        public string Name = "";
        public int Health = 4;
        public Kind? Next = null;
    }
}
