namespace Engine;

/// <summary>Marks a reference field that a table file may omit.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
