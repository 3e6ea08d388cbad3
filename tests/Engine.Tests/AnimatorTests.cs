using System.Numerics;

namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly Host host = new(new HostOptions { Content = TestContent.Folder });
    private readonly ModelView view = new() { Model = Assets.Get<Model>("archer") };
    private readonly Animator animator = new();
    private readonly SceneObject archer;
    private int shots;

    public AnimatorTests()
    {
        animator.On("shoot", _ => shots++);
        archer = Scenes.Add(new SceneObject { Components = [view, animator] });
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(1 / 60f, 2)]
    [InlineData(1 / 144f, 5)]
    [InlineData(0.037f, 11)]
    [InlineData(0.1f, 30)]
    public void ClipEventsFireAtAnyFrameRate(float frame, float shotsPerSecond)
    {
        animator.SetSpeed("AttackSpeed", shotsPerSecond * view.Model!["attack"].Length);
        animator.Play("attack", layer: 1);
        for (float time = 0; time < 10; time += frame)
        {
            host.Step(frame);
        }

        Assert.InRange(shots, shotsPerSecond * 10 - 4, shotsPerSecond * 10 + 1);
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    [InlineData(-1)]
    public void InvalidSpeedDoesNotHang(float speed)
    {
        animator.SetSpeed("AttackSpeed", speed);
        animator.Play("attack", layer: 1);
        host.Run(0.1f);
    }

    [Fact]
    public void EventHandlerCanReplaceTheClipOrDeactivateTheObject()
    {
        animator.SetSpeed("AttackSpeed", 60);
        animator.On("shoot", _ => archer.Active = false);
        animator.Play("attack", layer: 1);
        host.Run(1);
        Assert.Equal(1, shots);

        archer.Active = true;
        animator.On("shoot", _ => animator.Play("die"));
        animator.Play("attack", layer: 0);
        host.Run(1);
        Assert.Equal(2, shots);
    }

    [Fact]
    public void UpperBodyLayerLeavesTheLegsRunning()
    {
        var (runner, running) = (new ModelView { Model = view.Model }, new Animator());
        Scenes.Add(new SceneObject { Components = [runner, running] });
        running.Play("run");
        animator.Play("run");
        animator.Play("attack", layer: 1);
        host.Run(0.25f);
        Assert.True(BoneDistance("shin.R") < 0.001f, "The legs should keep running.");
        Assert.True(BoneDistance("hand.R") > 0.03f, "The arms should play the attack.");

        animator.Stop(1);
        host.Run(0.2f);
        Assert.Null(animator.Playing(1));
        Assert.True(BoneDistance("hand.R") < 0.001f, "The arms should return to the run clip.");

        float BoneDistance(string bone) => Vector3.Distance(view.Socket(bone).WorldPosition, runner.Socket(bone).WorldPosition);
    }

    [Fact]
    public void ScrubbingRaisesNoEvents()
    {
        for (int i = 0; i < 20; i++)
        {
            animator.Play("attack", fade: 0, from: 0.239f);
            host.Step();
        }

        Assert.Equal(0, shots);
    }

    [Fact]
    public void SwappingTheModelKeepsTheClipPlaying()
    {
        animator.Play("run");
        host.Run(0.2f);
        view.Model = Assets.Get<Model>("caveman");
        host.Step();
        Assert.Same(view.Model["run"], animator.Playing());
    }
}
