using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine;

/// <summary>Loads and caches the assets of one host.</summary>
internal sealed class AssetStore : IDisposable
{
    private static readonly Dictionary<Type, AssetKind> kinds = [];

    private readonly Host host;
    private readonly Lazy<Atlas> atlas;
    private readonly ConcurrentDictionary<(Type Type, string Name), object> loaded = []; // concurrent: effects request other assets from loader threads
    private readonly Dictionary<(Type Type, string Name), Loading> pending = [];
    private Dictionary<string, string[]>? labels;
    private int activeLoads;

    public AssetStore(Host host)
    {
        this.host = host;
        Folder = host.Options.Content;
        Tables = new TableReader(this);
        Fonts = new FontShelf(this);
        atlas = new Lazy<Atlas>(() => new Atlas(Path.Combine(Folder, "icons"), host.Device != null));
        if (host.Device != null)
        {
            Task.Run(() => Fonts.Standard); // preload: the first frame needs the default font and the atlas
        }
    }

    public string Folder { get; }

    public Atlas Atlas => atlas.Value;

    public FontShelf Fonts { get; }

    public TableReader Tables { get; }

    /// <summary>True while a background load is in progress.</summary>
    public bool IsReading => Volatile.Read(ref activeLoads) > 0;

    public T Get<T>(string name)
        where T : class
    {
        var key = (typeof(T), name);
        return (T)(loaded.TryGetValue(key, out object? asset) ? asset : loaded.GetOrAdd(key, Read(typeof(T), name)));
    }

    public bool IsLoaded<T>(string name)
        where T : class =>
        loaded.ContainsKey((typeof(T), name));

    public bool Has<T>(string name)
        where T : class =>
        IsLoaded<T>(name) ||
        (typeof(T) == typeof(Sprite) ? Atlas.Find(name) != null : File.Exists(PathOf(KindOf(typeof(T)), name)));

    public IEnumerable<string> NamesOf<T>()
        where T : class
    {
        if (typeof(T) == typeof(Sprite))
        {
            return Atlas.Names; // sprites live in the atlas, not in files of their own
        }

        var kind = KindOf(typeof(T));
        string folder = Path.Combine(Folder, kind.Folder);
        return !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*" + kind.Ending, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file)[..^kind.Ending.Length].Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    public Loading<T> Load<T>(string name)
        where T : class
    {
        var key = (typeof(T), name);
        if (loaded.TryGetValue(key, out object? asset))
        {
            var done = new Loading<T> { Asset = (T)asset };
            done.Finish();
            return done;
        }

        if (pending.TryGetValue(key, out var other))
        {
            return (Loading<T>)other;
        }

        var loading = new Loading<T>();
        pending[key] = loading;
        Interlocked.Increment(ref activeLoads);
        Task.Run(() =>
        {
            object? read = null;
            Exception? failure = null;
            try
            {
                read = Read(typeof(T), name);
            }
            catch (Exception error)
            {
                failure = error;
            }

            host.Post(() =>
            {
                pending.Remove(key);
                if (read != null)
                {
                    loading.Asset = (T)loaded.GetOrAdd(key, read);
                }

                loading.Finish(failure);
            });
            Interlocked.Decrement(ref activeLoads);
        });
        return loading;
    }

    public Loading LoadLabel(string label)
    {
        var all = new Loading();
        try
        {
            host.Run(LoadAll(NamesOf(label), all));
        }
        catch (Exception failure)
        {
            all.Finish(failure);
        }

        return all;
    }

    public void Release(string name)
    {
        foreach (string asset in labels?.GetValueOrDefault(name) ?? [name])
        {
            loaded.TryRemove((typeof(Model), asset), out _);
            loaded.TryRemove((typeof(Sound), asset), out _);
        }

        host.Drawing.ForgetModels();
    }

    public void Dispose() => loaded.Clear();

    /// <summary>Registers the reader of an asset type. Called from that type's static constructor.</summary>
    internal static void Register<T>(string folder, string extension, Func<AssetSource, T> read)
        where T : class
    {
        lock (kinds)
        {
            kinds[typeof(T)] = new AssetKind(folder, extension, read);
        }
    }

    private static AssetKind KindOf(Type type)
    {
        System.Runtime.CompilerServices.RuntimeHelpers.RunClassConstructor(type.TypeHandle); // asset types register in their static constructor
        lock (kinds)
        {
            return kinds.TryGetValue(type, out var kind) ? kind : throw new ArgumentException($"{type.Name} is not an asset type.");
        }
    }

    private string PathOf(AssetKind kind, string name) => Path.Combine(Folder, kind.Find(name));

    private object Read(Type type, string name)
    {
        var kind = KindOf(type);
        string path = PathOf(kind, name);
        try
        {
            return kind.Read(new AssetSource(this, name, path));
        }
        catch (Exception failure)
        {
            throw new InvalidDataException($"{kind.Find(name)}: {failure.Message}", failure);
        }
    }

    private string[] NamesOf(string label)
    {
        if (labels == null)
        {
            string path = Path.Combine(Folder, "labels.json");
            labels = File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllText(path)) : [];
        }

        return labels!.GetValueOrDefault(label) ?? throw new InvalidDataException($"labels.json: unknown label '{label}'.");
    }

    private IEnumerator<Wait> LoadAll(string[] names, Loading all)
    {
        var parts = new List<Loading>();
        foreach (string name in names)
        {
            parts.Add(Load<Model>(name));
        }

        Exception? failure = null;
        foreach (var part in parts)
        {
            yield return Wait.For(part, onError: error => failure ??= error);
        }

        all.Finish(failure);
    }
}
