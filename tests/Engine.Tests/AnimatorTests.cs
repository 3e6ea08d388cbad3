using System.Numerics;

namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { ContentFolder = TestContent.Folder });
    private readonly ModelView _view = new() { Model = Assets.Get<Model>("archer") };
    private readonly Animator _animator = new();
    private readonly SceneObject _archer;
    private int _shots;

    public AnimatorTests()
    {
        _animator.On("shoot", _ => _shots++);
        _archer = Scenes.Add(new SceneObject { Components = [_view, _animator] });
    }

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1 / 60f, 2)]
    [InlineData(1 / 144f, 5)]
    [InlineData(0.037f, 11)]
    [InlineData(0.1f, 30)]
    public void ClipEventsFireAtAnyFrameRate(float frame, float shotsPerSecond)
    {
        _animator.SetSpeed("AttackSpeed", shotsPerSecond * _view.Model!["attack"].Length);
        _animator.Play("attack", layer: 1);
        for (float time = 0; time < 10; time += frame)
        {
            _host.Step(frame);
        }

        Assert.InRange(_shots, shotsPerSecond * 10 - 4, shotsPerSecond * 10 + 1);
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    [InlineData(-1)]
    public void InvalidSpeedDoesNotHang(float speed)
    {
        _animator.SetSpeed("AttackSpeed", speed);
        _animator.Play("attack", layer: 1);
        _host.Run(0.1f);
    }

    [Fact]
    public void EventHandlerCanReplaceTheClipOrDeactivateTheObject()
    {
        _animator.SetSpeed("AttackSpeed", 60);
        _animator.On("shoot", _ => _archer.Active = false);
        _animator.Play("attack", layer: 1);
        _host.Run(1);
        Assert.Equal(1, _shots);

        _archer.Active = true;
        _animator.On("shoot", _ => _animator.Play("die"));
        _animator.Play("attack", layer: 0);
        _host.Run(1);
        Assert.Equal(2, _shots);
    }

    [Fact]
    public void UpperBodyLayerLeavesTheLegsRunning()
    {
        var runner = new ModelView { Model = _view.Model };
        var running = new Animator();
        Scenes.Add(new SceneObject { Components = [runner, running] });
        running.Play("run");
        _animator.Play("run");
        _animator.Play("attack", layer: 1);
        _host.Run(0.25f);
        Assert.True(BoneDistance("shin.R") < 0.001f, "The legs should keep running.");
        Assert.True(BoneDistance("hand.R") > 0.03f, "The arms should play the attack.");

        _animator.Stop(1);
        _host.Run(0.2f);
        Assert.True(BoneDistance("hand.R") < 0.001f, "The arms should return to the run clip.");

        float BoneDistance(string bone) => Vector3.Distance(_view.PositionOf(bone), runner.PositionOf(bone));
    }

    [Fact]
    public void ScrubbingRaisesNoEvents()
    {
        for (int i = 0; i < 20; i++)
        {
            _animator.Play("attack", fade: 0, from: 0.239f);
            _host.Step();
        }

        Assert.Equal(0, _shots);
    }

    [Fact]
    public void SwappingTheModelKeepsTheClipPlaying()
    {
        _animator.Play("run");
        _host.Run(0.2f);
        _view.Model = Assets.Get<Model>("caveman");
        _host.Step();
        var shin = _view.PositionOf("shin.R");
        _host.Run(0.1f);
        Assert.True(Vector3.Distance(shin, _view.PositionOf("shin.R")) > 0.05f);
    }
}
