using Engine;

namespace Game.Tests;

public sealed class ShellTests : IDisposable
{
    private readonly DataRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void FocusIsToldOnceTheGameHasStartedAndOnceToEach()
    {
        var listener = new Listener();
        var focus = FocusManager.Instance;
        focus.RegisterApplicationFocusListener(listener);
        focus.RegisterApplicationFocusListener(listener);
        Desktop.FocusChanged!(false);
        focus.Init();
        Desktop.FocusChanged!(true);
        Desktop.FocusChanged!(false);
        Assert.Equal("+-", listener.Heard);
    }

    [Fact]
    public void TheNetworksLossIsToldOnceForEachOutage()
    {
        bool isConnected = false;
        NetworkReachability.Answer = () => isConnected;
        var heard = new List<bool>();
        var service = new NetworkService(true, AppManager.Instance.AppManagerUIController) { OnNetworkStatusChanged = heard.Add };
        var start = _run.Host.Run(service.Init());
        _run.Host.Run(2);
        isConnected = true;
        _run.Host.RunUntil(() => start.IsDone, 2);
        Watch(2);
        isConnected = false;
        Watch(3);
        Assert.Equal([false, true, false], heard);
        Assert.Equal(2, _run.Lines.Count(line => line.Contains("Internet connection lost!")));

        void Watch(int seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                _run.Host.Step();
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
    public void DamageIsShortened(float value, string text)
    {
        Span<char> room = stackalloc char[16];
        Assert.Equal(text, room[..DamageNumbersManager.Write(value, room)].ToString());
    }

    [Fact]
    public void PulsesNeedTheSwitchAndTheFlag()
    {
        _run.Load();
        var feedback = FeedbackManager.Instance;
        feedback.GenerateHaptic(HapticType.Success, false);
        Assert.Equal(HapticType.None, feedback.LastHaptic);
        feedback.GenerateHaptic(HapticType.SoftImpact, true);
        feedback.IsHapticsOn = false;
        feedback.GenerateHaptic(HapticType.HeavyImpact, true);
        Assert.Equal(HapticType.SoftImpact, feedback.LastHaptic);
    }

    [Fact]
    public void ANewSoundCutsTheOldOneAndSoundCanBeOff()
    {
        _run.Load();
        var audio = AudioManager.Instance;
        _run.Host.RunUntil(() => Play(AudioTypes.GateUpgrade) != null, 5);
        _run.Host.RunUntil(() => Play(AudioTypes.EnemyDie) != null, 5);
        Assert.Equal("enemy_die", audio.Playing!.Name);
        Assert.Null(Play(AudioTypes.Default));
        audio.IsAudioOn = false;
        Assert.Null(Play(AudioTypes.EnemyDie));

        Sound? Play(AudioTypes type)
        {
            audio.PlayAudio(type);
            return audio.Playing;
        }
    }

    private sealed class Listener : IApplicationFocusListener
    {
        public string Heard { get; private set; } = "";

        public void OnApplicationFocusGained() => Heard += "+";

        public void OnApplicationFocusLost() => Heard += "-";
    }
}
