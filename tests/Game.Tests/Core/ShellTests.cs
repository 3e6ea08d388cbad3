using Engine;
using Game.Core;
using Game.Ui;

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
        Desktop.ChangeFocus(false);
        focus.Init();
        Desktop.ChangeFocus(true);
        Desktop.ChangeFocus(false);
        Assert.Equal("+-", listener.Received);
    }

    [Fact]
    public void NetworkLossIsReportedOncePerOutage()
    {
        bool isConnected = false;
        NetworkReachability.ReachabilityOverride = () => isConnected;
        var received = new List<bool>();
        var service = new NetworkService(true, AppManager.Instance.AppManagerUIController) { OnNetworkStatusChanged = received.Add };
        var start = _game.Host.Run(service.Init());
        _game.Wait(2);
        isConnected = true;
        _game.WaitUntil(() => start.IsDone, 2);
        Watch(2);
        isConnected = false;
        Watch(3);
        Assert.Equal([false, true, false], received);
        Assert.Equal(2, _game.LogLines.Count(line => line.Contains("Internet connection lost!")));

        void Watch(int seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                _game.Host.Step();
                service.ManualUpdate();
            }
        }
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
        Assert.Equal(text, room[..DamageNumbersManager.Format(value, room)].ToString());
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
