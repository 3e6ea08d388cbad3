namespace Game.Data;

/// <summary>Marks a saved or remote list, dictionary or string that the game cannot use when it is empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotEmptyAttribute : Attribute;
