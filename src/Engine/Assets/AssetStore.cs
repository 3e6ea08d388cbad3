/*
 * Serves assets by type and name from a per-host cache, parsing files with the reader that the
 * asset's type registers. Get reads on the calling thread, while Load reads on a pool thread and
 * posts the result back to the host, which stores it and finishes the operation. LoadLabel runs a
 * coroutine that loads the models listed in labels.json. The pending table has no lock, so Load
 * must be called on the thread that runs the host's posted callbacks.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>Loads and caches the assets of one host.</summary>
internal sealed class AssetStore : IDisposable
{
    /// <summary>
    /// Shared by all stores and guarded by a lock on itself, since a static constructor can run on
    /// any thread.
    /// </summary>
    private static readonly Dictionary<Type, AssetKind> _kinds = [];

    private readonly Host _host;
    private readonly UiAssets _ui;
    private readonly ConcurrentDictionary<(Type Type, string Name), object> _loaded = []; // concurrent: effects request other assets from loader threads
    private readonly Dictionary<(Type Type, string Name), LoadOperation> _pending = [];
    private Dictionary<string, string[]>? _labels;
    private int _activeLoads;

    public AssetStore(Host host)
    {
        _host = host;
        Folder = host.Options.ContentFolder;
        Tables = new TableReader(Folder, this);
        _ui = host.Options.UiAssets ?? new UiAssets(Folder, hasPixels: host.Device != null);
    }

    public string Folder { get; }

    public Atlas Atlas => _ui.Atlas;

    public FontLibrary Fonts => _ui.Fonts;

    public TableReader Tables { get; }

    /// <summary>True while a background load is in progress.</summary>
    public bool IsLoading => Volatile.Read(ref _activeLoads) > 0;

    public T Get<T>(string name)
        where T : class
    {
        var key = (typeof(T), name);
        // Two threads may read the same asset at once; GetOrAdd then keeps one, and both callers
        // get that instance. A failed read throws and stores nothing.
        return (T)(_loaded.TryGetValue(key, out object? asset) ? asset : _loaded.GetOrAdd(key, Read(typeof(T), name)));
    }

    public bool IsLoaded<T>(string name)
        where T : class =>
        _loaded.ContainsKey((typeof(T), name));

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
        // For an extension .x, the file props\crate.x becomes props/crate, the form that PathOf
        // turns back into a path. A missing folder yields no names.
        return !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*" + kind.Extension, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file)[..^kind.Extension.Length].Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    public LoadOperation<T> Load<T>(string name)
        where T : class
    {
        var key = (typeof(T), name);
        if (_loaded.TryGetValue(key, out object? asset))
        {
            var done = new LoadOperation<T> { Asset = (T)asset };
            done.Finish();
            return done;
        }

        if (_pending.TryGetValue(key, out var other))
        {
            return (LoadOperation<T>)other;
        }

        var loading = new LoadOperation<T>();
        _pending[key] = loading;
        // Raised before the task starts, so that its decrement can't come first.
        Interlocked.Increment(ref _activeLoads);
        Task.Run(() =>
        {
            var (read, failure) = TryRead(typeof(T), name);
            _host.Post(() =>
            {
                _pending.Remove(key);
                if (read != null)
                {
                    // Get may have stored the asset meanwhile; that instance wins, so callers
                    // share one. Set before Finish, so whoever sees IsDone after a success also
                    // finds the asset.
                    loading.Asset = (T)_loaded.GetOrAdd(key, read);
                }

                loading.Finish(failure);
            });
            Interlocked.Decrement(ref _activeLoads);
        });
        return loading;
    }

    public LoadOperation LoadLabel(string label)
    {
        var all = new LoadOperation();
        try
        {
            // An unknown label or unreadable labels.json throws here; the caller gets it as the
            // Error of a finished operation.
            _host.Run(LoadAll(NamesOf(label), all));
        }
        catch (Exception failure)
        {
            all.Finish(failure);
        }

        return all;
    }

    public void Release(string name)
    {
        // The label map is filled by LoadLabel; until then, or if no label matches, the name is
        // taken as a single asset's.
        foreach (string asset in _labels?.GetValueOrDefault(name) ?? [name])
        {
            _loaded.TryRemove((typeof(Model), asset), out _);
            _loaded.TryRemove((typeof(Sound), asset), out _);
        }

        _host.Renderer.ClearModelCache();
    }

    public void Dispose()
    {
        _loaded.Clear();
        // UI assets that came with the options can be shared with other hosts, so only the store's
        // own are disposed.
        if (_host.Options.UiAssets == null)
        {
            _ui.Dispose();
        }
    }

    /// <summary>Registers the reader of an asset type. Called from that type's static constructor.</summary>
    internal static void Register<T>(string folder, string extension, Func<AssetSource, T> read)
        where T : class
    {
        lock (_kinds)
        {
            _kinds[typeof(T)] = new AssetKind(folder, extension, read);
        }
    }

    private static AssetKind KindOf(Type type)
    {
        // Runs outside the lock: another thread may be inside that constructor, waiting for the
        // lock in Register, and the two would deadlock.
        RuntimeHelpers.RunClassConstructor(type.TypeHandle); // asset types register in their static constructor
        lock (_kinds)
        {
            return _kinds.TryGetValue(type, out var kind) ? kind : throw new ArgumentException($"{type.Name} is not an asset type.");
        }
    }

    private string PathOf(AssetKind kind, string name) => Path.Combine(Folder, kind.RelativePath(name));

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
            throw new InvalidDataException($"{kind.RelativePath(name)}: {failure.Message}", failure);
        }
    }

    /// <summary>For background loads.</summary>
    private (object? Asset, Exception? Failure) TryRead(Type type, string name)
    {
        // Failures are returned, because nothing awaits the task: an exception would go unseen and
        // leave the operation pending for good.
        try
        {
            object asset = Read(type, name);
            if (asset is Model model && _host.Device != null)
            {
                _ = model.DetailLevels; // built here rather than in the first frame that shows the model
            }

            return (asset, null);
        }
        catch (Exception failure)
        {
            return (null, failure);
        }
    }

    private string[] NamesOf(string label)
    {
        if (_labels == null)
        {
            string path = Path.Combine(Folder, "labels.json");
            // Kept for the store's lifetime. Without the file the map is empty, so the lookup
            // below rejects the label.
            _labels = File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllText(path)) : [];
        }

        return _labels!.GetValueOrDefault(label) ?? throw new InvalidDataException($"labels.json: unknown label '{label}'.");
    }

    private IEnumerator<Wait> LoadAll(string[] names, LoadOperation all)
    {
        var parts = new List<LoadOperation>();
        foreach (string name in names)
        {
            parts.Add(Load<Model>(name));
        }

        // One wait for all: each wait takes a frame, even for a part that has finished.
        yield return Wait.Until(() => parts.TrueForAll(static part => part.IsDone));
        // Reached once all parts have ended, failed ones included. Reports the first failure in
        // list order; models that did load stay cached.
        all.Finish(parts.Find(static part => part.Error != null)?.Error);
    }
}
