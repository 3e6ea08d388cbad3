using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Keeps the shared models and the models of one era loaded.</summary>
public sealed class TimelineAddressableController : AddressableController
{
    private const string DuplicateAssetLabel = "duplicate_asset";

    public override IEnumerator<Wait> Init()
    {
        Exception? exception = null;
        yield return Wait.For(Assets.LoadLabel(DuplicateAssetLabel), onError: error => exception = error);
        LogMessage(exception == null
            ? "All assets from the duplicate asset bundle loaded successfully"
            : $"Failed to load assets from the duplicate asset bundle: {exception.Message}");
    }

    public IEnumerator<Wait> TryLoadCurrentTimelineAssets() => TryLoadEraAssets(GameplayRuntimeConfig.CurrentEra);

    /// <summary>Starts reading the models of the first level, so that they are ready when the boot asks for them. Errors are reported then.</summary>
    public static void PrefetchMainGameAssets()
    {
        Assets.LoadLabel(DuplicateAssetLabel);
        Assets.LoadLabel(GameplayRuntimeConfig.CurrentEra.Theme.Label);
    }

    public IEnumerator<Wait> TryLoadEraAssets(Era era) => TryLoadAsset(era.Theme.Label);

    /// <summary>Releases all other eras before loading the requested one.</summary>
    public override IEnumerator<Wait> TryLoadAsset(string reference)
    {
        foreach (string loaded in LoadedAssetReferences.ToArray())
        {
            if (loaded != reference)
            {
                ReleaseAsset(loaded);
            }
        }

        return base.TryLoadAsset(reference);
    }

    protected override LoadOperation Load(string reference) => Assets.LoadLabel(reference);
}

public sealed class TimelineAddressableManager : Singleton<TimelineAddressableManager>
{
    public TimelineAddressableController Controller { get; } = new();

    public IEnumerator<Wait> Init() => Controller.Init();
}
