namespace Game.Tests.Data;

/// <summary>One hostile value in one saved or remote field.</summary>
internal sealed record HostileCase(JsonField Field, HostileValue Value)
{
    public bool IsRemote => Field.Path.StartsWith('[');

    /// <summary>The name of the save section, or the remote key.</summary>
    public string Owner => IsRemote ? Field.Path.Split('\'')[1] : Field.Path.Split('.')[0];

    public override string ToString() => $"{Field.Path} = {Value}";
}
