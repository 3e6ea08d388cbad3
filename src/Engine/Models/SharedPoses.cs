using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Most characters have the same skeleton and the same moves, so equal baked clips are kept only once. Thread-safe.</summary>
internal static class SharedPoses
{
    private static readonly Dictionary<int, WeakReference<Vector4[]>> _byHash = [];

    public static Vector4[] Intern(Vector4[] poses)
    {
        var bytes = MemoryMarshal.AsBytes(poses.AsSpan());
        var hash = new HashCode();
        hash.AddBytes(bytes);
        int key = hash.ToHashCode();
        lock (_byHash)
        {
            if (_byHash.TryGetValue(key, out var entry) && entry.TryGetTarget(out var known) && bytes.SequenceEqual(MemoryMarshal.AsBytes(known.AsSpan())))
            {
                return known;
            }

            _byHash[key] = new(poses);
            return poses;
        }
    }
}
