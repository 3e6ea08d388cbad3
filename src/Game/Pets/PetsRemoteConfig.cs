using Game.Data;

namespace Game.Pets;

public sealed class PetsRemoteConfig : BaseRemoteSO<PetsRemoteData>
{
    public PetsRemoteConfig() => (key, data) = ("pets_config", new() { IsActive = true, FeatureVersion = 2 });
}

public sealed class PetsRemoteData
{
    public bool IsActive;

    /// <summary>Carried in the record; selects nothing.</summary>
    public int FeatureVersion;
}
