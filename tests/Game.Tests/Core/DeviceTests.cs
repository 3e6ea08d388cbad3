/*
 * Exercises the managers that deal with the device: window focus, haptics and sound. Focus changes
 * are simulated through Desktop, while haptics and audio are judged by the last state their
 * managers expose. Those two tests load a save before they touch the manager.
 */
using Engine;
using Game.Core;

namespace Game.Tests.Core;

public sealed class DeviceTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void FocusChangesReachEachListenerOnceAfterInit()
    {
        var listener = new Listener();
        var focus = FocusManager.Instance;
        focus.RegisterApplicationFocusListener(listener);
        focus.RegisterApplicationFocusListener(listener);
        // Comes before Init, so it must not be delivered. With the double registration also
        // counted once, the result is "+-" and neither "-+-" nor "++--".
        Desktop.ChangeFocus(false);
        focus.Init();
        Desktop.ChangeFocus(true);
        Desktop.ChangeFocus(false);
        Assert.Equal("+-", listener.Received);
    }

    [Fact]
    public void HapticsNeedBothTheSettingAndThePlatformFlag()
    {
        _game.LoadSave();
        var feedback = FeedbackManager.Instance;
        feedback.GenerateHaptic(HapticType.Success, false);
        Assert.Equal(HapticType.None, feedback.LastHaptic);
        feedback.GenerateHaptic(HapticType.SoftImpact, true);
        feedback.IsHapticsOn = false;
        feedback.GenerateHaptic(HapticType.HeavyImpact, true);
        // SoftImpact was the last request with both conditions met; the later HeavyImpact is
        // dropped and leaves it in place.
        Assert.Equal(HapticType.SoftImpact, feedback.LastHaptic);
    }

    [Fact]
    public void ANewSoundReplacesTheCurrentOneUnlessMuted()
    {
        _game.LoadSave();
        var audio = AudioManager.Instance;
        // Asks again until a sound exists, because the first request may find nothing ready to
        // play.
        _game.WaitUntil(() => Play(AudioTypes.GateUpgrade) != null, 5);
        _game.WaitUntil(() => Play(AudioTypes.EnemyDie) != null, 5);
        Assert.Equal("enemy_die", audio.CurrentSound!.Name);
        Assert.Null(Play(AudioTypes.Default));
        audio.IsAudioOn = false;
        Assert.Null(Play(AudioTypes.EnemyDie));

        Sound? Play(AudioTypes type)
        {
            audio.PlayAudio(type);
            return audio.CurrentSound;
        }
    }

    private sealed class Listener : IApplicationFocusListener
    {
        public string Received { get; private set; } = "";

        public void OnApplicationFocusGained() => Received += "+";

        public void OnApplicationFocusLost() => Received += "-";
    }
}
