namespace Engine;

/// <summary>Some instances of one model, which one thread transforms.</summary>
internal readonly record struct TriangleBatch(Model Model, int Picture, int FirstInstance, int InstanceCount);
