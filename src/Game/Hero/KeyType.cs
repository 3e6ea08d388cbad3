namespace Game;

/// <summary>What opens a chest.</summary>
public enum KeyType
{
    Common,
    Rare,
}
