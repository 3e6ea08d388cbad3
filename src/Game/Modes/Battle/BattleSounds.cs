using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>The arena's horn, war drums and spectators.</summary>
public sealed class BattleSounds : Component
{
    private readonly SoundChannel _drums = new() { Loops = true, Volume = 0.7f };
    private readonly SoundChannel _voice = new();

    public void Init(ChallengeRun run)
    {
        run.Ready += () => Play(_voice, "battle_cheer");
        run.Started += () =>
        {
            PlayHorn();
            Play(_drums, "battle_drums");
        };
        run.Ended += isWon =>
        {
            _drums.Stop();
            Play(_voice, isWon ? "battle_cheer" : "battle_roar");
        };
    }

    public void PlayHorn() => Play(_voice, "battle_horn");

    public void PlayRoar() => Play(_voice, "battle_roar");

    protected override void OnDestroyed() => _drums.Stop();

    private static void Play(SoundChannel channel, string sound) => AudioManager.Instance.PlayOn(channel, sound);
}
