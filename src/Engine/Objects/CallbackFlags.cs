/*
 * Determines which SceneItem callbacks a class overrides and keeps the answer as bit flags for
 * each type. Find goes through the table of method names and sets a flag where the implementation
 * belongs to a class other than SceneItem.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The callbacks that a class overrides.</summary>
[Flags]
internal enum CallbackFlags
{
    None = 0,
    FirstFrame = 1,
    Fixed = 2,
    Update = 4,
    Late = 8,
    Contact = 16,
    ContactEnded = 32,
}

internal static class CallbackFlagsCache
{
    private static readonly ConcurrentDictionary<Type, CallbackFlags> _cache = new();

    /// <summary>
    /// Each name must match a method that SceneItem declares, or First throws.
    /// </summary>
    private static readonly (string Method, CallbackFlags Kind)[] _methods =
    [
        ("OnFirstFrame", CallbackFlags.FirstFrame),
        ("FixedUpdate", CallbackFlags.Fixed),
        ("Update", CallbackFlags.Update),
        ("LateUpdate", CallbackFlags.Late),
        ("OnContact", CallbackFlags.Contact),
        ("OnContactEnded", CallbackFlags.ContactEnded),
    ];

    /// <summary>Uses reflection once per class, so that callbacks that aren't overridden are never called.</summary>
    public static CallbackFlags Find(Type type) => _cache.GetOrAdd(type, static type =>
    {
        var found = CallbackFlags.None;
        foreach (var (method, kind) in _methods)
        {
            // Overloads and unrelated methods of the same name are passed over, because their base
            // definition is not in SceneItem.
            var declared = type.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .First(static candidate => ((MethodInfo)candidate).GetBaseDefinition().DeclaringType == typeof(SceneItem));
            // An override inherited from a class in between counts too.
            if (declared.DeclaringType != typeof(SceneItem))
            {
                found |= kind;
            }
        }

        return found;
    });
}
