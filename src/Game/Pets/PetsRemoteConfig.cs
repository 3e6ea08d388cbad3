using Game.Data;

namespace Game.Pets;

public sealed class PetsRemoteConfig : BaseRemoteSO<PetsRemoteData>
{
    public PetsRemoteConfig() => key = "pets_config";
}

public sealed class PetsRemoteData
{
    public bool IsActive = true;

    /// <summary>Carried in the record; selects nothing.</summary>
    public int FeatureVersion = 2;
}
