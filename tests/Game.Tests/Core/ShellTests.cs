/*
 * Exercises what the game presents outside its rules: focus events, abbreviated numbers, haptics
 * and sound. Number formatting needs no state beyond its arguments, so those cases only compare
 * text. The haptics and audio tests load a save before they use their managers.
 */
using Engine;
using Game.Core;

namespace Game.Tests.Core;

public sealed class ShellTests : IDisposable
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
        // Lost before Init and therefore not reported; the listener hears only the two changes
        // that follow.
        Desktop.ChangeFocus(false);
        focus.Init();
        Desktop.ChangeFocus(true);
        Desktop.ChangeFocus(false);
        Assert.Equal("+-", listener.Received);
    }

    [Theory]
    [InlineData(7, "7")]
    [InlineData(999.4f, "999")]
    [InlineData(999.6f, "1K")]
    [InlineData(1234, "1.2K")]
    [InlineData(25_000_000, "25M")]
    public void DamageNumbersAreAbbreviated(float value, string text)
    {
        Span<char> room = stackalloc char[16];
        // Format fills the caller's buffer and returns the length used, so only that much is read
        // back.
        Assert.Equal(text, room[..DamageNumbersManager.Format(value, room)].ToString());
    }

    /// <summary>
    /// With 2,040,000 as the largest, 855,000 is 0.855 million and reads 0.9M. The value 300 would
    /// round to 0M, so it is raised to 0.1M, and only a true zero shows 0M. Thousands are not
    /// shared: beside 12,000, the value 2,400 stays 2400.
    /// </summary>
    [Theory]
    [InlineData(855_000, 2_040_000, "0.9M")]
    [InlineData(2_040_000, 2_040_000, "2M")]
    [InlineData(300, 2_040_000, "0.1M")]
    [InlineData(0, 2_040_000, "0M")]
    [InlineData(380, 2_400, "380")]
    [InlineData(2_400, 12_000, "2400")]
    [InlineData(12_000, 12_000, "12K")]
    public void NumbersSideBySideShareTheUnitOfTheLargest(float value, float largest, string text)
    {
        Span<char> room = stackalloc char[16];
        Assert.Equal(text, room[..DamageNumbersManager.Format(value, room, "0.#", largest)].ToString());
    }

    [Fact]
    public void HapticsNeedBothTheSettingAndThePlatformFlag()
    {
        _game.LoadSave();
        var feedback = FeedbackManager.Instance;
        feedback.GenerateHaptic(HapticType.Success, false);
        // The setting alone is not enough, so nothing has been recorded yet.
        Assert.Equal(HapticType.None, feedback.LastHaptic);
        feedback.GenerateHaptic(HapticType.SoftImpact, true);
        feedback.IsHapticsOn = false;
        feedback.GenerateHaptic(HapticType.HeavyImpact, true);
        Assert.Equal(HapticType.SoftImpact, feedback.LastHaptic);
    }

    [Fact]
    public void ANewSoundReplacesTheCurrentOneUnlessMuted()
    {
        _game.LoadSave();
        var audio = AudioManager.Instance;
        _game.WaitUntil(() => Play(AudioTypes.GateUpgrade) != null, 5);
        _game.WaitUntil(() => Play(AudioTypes.EnemyDie) != null, 5);
        Assert.Equal("enemy_die", audio.CurrentSound!.Name);
        // Default has no sound to play and also clears the current one.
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
