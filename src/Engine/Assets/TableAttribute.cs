namespace Engine;

/// <summary>Marks a class whose instances can have their own files, which other tables reference by name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute : Attribute;
