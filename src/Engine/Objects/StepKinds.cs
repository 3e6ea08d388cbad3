/*
 * Works out which frame and contact callbacks a class overrides by looking up each one with
 * reflection, and caches the answer as flags per type.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The callbacks that a class overrides.</summary>
[Flags]
internal enum StepKinds
{
    None = 0,
    FirstFrame = 1,
    Fixed = 2,
    Update = 4,
    Late = 8,
    Contact = 16,
    ContactEnded = 32,
}

internal static class StepKindsOfType
{
    private static readonly ConcurrentDictionary<Type, StepKinds> cache = new();

    private static readonly (string Method, StepKinds Kind)[] methods =
    [
        ("OnFirstFrame", StepKinds.FirstFrame),
        ("FixedUpdate", StepKinds.Fixed),
        ("Update", StepKinds.Update),
        ("LateUpdate", StepKinds.Late),
        ("OnContact", StepKinds.Contact),
        ("OnContactEnded", StepKinds.ContactEnded),
    ];

    /// <summary>Uses reflection once per class, so that callbacks that aren't overridden are never called.</summary>
    public static StepKinds Find(Type type) => cache.GetOrAdd(type, static type =>
    {
        var found = StepKinds.None;
        foreach (var (method, kind) in methods)
        {
            // Matching the base definition skips overloads and hiding methods of the same name. An
            // override inherited from a class between this one and SceneItem counts too.
            var declared = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .First(candidate => candidate.Name == method && candidate.GetBaseDefinition().DeclaringType == typeof(SceneItem));
            if (declared.DeclaringType != typeof(SceneItem))
            {
                // A class that overrides Update and OnContact ends up with 4 | 16 = 20.
                found |= kind;
            }
        }

        return found;
    });
}
