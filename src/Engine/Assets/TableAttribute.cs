namespace Engine;

/// <summary>A class whose objects have files of their own, so that other tables may name them instead of holding them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute : Attribute;
