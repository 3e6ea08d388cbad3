namespace Game;

/// <summary>Tunes talents and their research from afar.</summary>
public sealed class TalentRemoteConfig : BaseRemoteSO<TalentRemoteData>
{
    public TalentRemoteConfig() => key = "talent_config";
}

public sealed class TalentRemoteData
{
    public bool IsActive = true;
}
