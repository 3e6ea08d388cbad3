using Engine;

namespace Game;

/// <summary>The pets that follow the crowd.</summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    /// <summary>Wait until the models of the equipped pets are there.</summary>
    public IEnumerator<Wait> Init()
    {
        yield break;
    }
}
