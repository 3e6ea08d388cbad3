namespace Game.Core;

/// <summary>
/// Marks a class whose file is read at every start, so that the serializer gets ready for it on another core while the window opens.
/// </summary>
/// <param name="table">Empty for a class that is read from files other than tables.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WarmUpAttribute(string table = "") : Attribute
{
    public string Table => table;
}
