using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class RenderingTests : IDisposable
{
    private readonly RecordingDevice _device = new();
    private readonly Host _host;
    private readonly Model _archer;

    public RenderingTests()
    {
        _host = new(new HostOptions { ContentFolder = TestContent.Folder, Device = _device });
        _archer = Assets.Get<Model>("archer");
        Scenes.Add(new Camera { LocalPosition = new(0, 5, -10), LocalAngles = new(20, 0, 0) });
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void InstancesShareOneCommandAndTransparentOnesDrawLast()
    {
        Add(_archer, new(0, 0, 0)).Tint = Color.White.Fade(0.5f);
        Add(_archer, new(1, 0, 0));
        Add(Assets.Get<Model>("diamond"), new(2, 0, 0)).ShadowRadius = 0.4f;
        Add(_archer, new(-1, 0, 0));
        Add(_archer, new(0, 0, -30));
        Add(_archer, new(60, 0, 0));
        Add(_archer, new(0, 0, 500));
        _host.Step();

        Assert.Equal([DrawCommandKind.OpaqueModels, DrawCommandKind.OpaqueModels, DrawCommandKind.Quads, DrawCommandKind.TransparentModels],
            _device.Commands.Select(command => command.Kind));
        Assert.Equal([2, 1, 4, 1], _device.Commands.Select(command => command.Count));
        Assert.Equal(_archer, _device.Commands[0].Model);
        Assert.Equal(1, _device.Instances[_device.Commands[0].First].WorldColumnX.W);
    }

    [Fact]
    public void AViewIsResizedAroundItsObject()
    {
        Add(_archer, new(1, 0, 0)).Scale = 0.5f;
        _host.Step();
        var column = _device.Instances[_device.Commands[0].First].WorldColumnX;
        Assert.Equal((0.5f, 1), (column.X, column.W));
    }

    [Fact]
    public void WorldCanvasesDrawBackToFront()
    {
        float[] depths = [5, 20, 0, 10];
        foreach (float z in depths)
        {
            Scenes.Add(new Canvas { IsWorldSpace = true, Size = new(100), LocalPosition = new(0, 1, z), Children = [new Image { Anchor = Anchor.Fill }] });
        }

        _host.Step();
        Assert.Equal([20, 10, 5, 0], _device.Quads.Select(static quad => MathF.Round(quad.Item1.Position.Z)));
    }

    /// <summary>Texts are drawn 3 m before their place.</summary>
    [Fact]
    public void TextsYieldToNearerOnes()
    {
        float[] depths = [5, 5.5f, 30];
        foreach (float z in depths)
        {
            Scenes.Add(new Canvas
            {
                IsWorldSpace = true,
                YieldsToNearer = true,
                Size = new(100),
                LocalPosition = new(0, 1, z),
                Children = [new Image { Anchor = Anchor.Fill }],
            });
        }

        _host.Step();
        Assert.Equal([27, 2], _device.Quads.Select(static quad => MathF.Round(quad.Item1.Position.Z)));
    }

    /// <summary>A bar above somebody who stands before the sign must not cover its letters.</summary>
    [Fact]
    public void ASignIsDrawnOverANearerBar()
    {
        foreach (bool isSign in (bool[])[true, false])
        {
            Scenes.Add(new Canvas
            {
                IsWorldSpace = true,
                YieldsToNearer = isSign,
                Size = new(100),
                LocalPosition = new(0, 1, isSign ? 9 : 5),
                Children = [new Image { Anchor = Anchor.Fill }],
            });
        }

        _host.Step();
        Assert.Equal([5, 6], _device.Quads.Select(static quad => MathF.Round(quad.Item1.Position.Z)));
    }

    [Theory]
    [InlineData(40, true)]
    [InlineData(90, false)]
    public void ATextTooSmallToReadIsHidden(float z, bool isShown)
    {
        Scenes.Add(new Canvas
        {
            IsWorldSpace = true,
            YieldsToNearer = true,
            Size = new(100),
            LocalPosition = new(0, 1, z),
            Children = [new Image { Anchor = Anchor.Fill }],
        });
        _host.Run(0.5f);
        Assert.Equal(isShown, _device.Quads.Count > 0);
    }

    [Fact]
    public void WordsWaitUntilThereIsRoom()
    {
        var style = new FloatingTextStyle { Rise = 0, Drift = 0 };
        FloatingTexts.Show(style, new(0, 1, 0), "I");
        _host.Run(0.3f);
        int quads = _device.Quads.Count;
        for (int i = 0; i < 5; i++)
        {
            FloatingTexts.Show(style, new(0, 1, 0), "I");
        }

        _host.Run(0.1f);
        Assert.InRange(_device.Quads.Count, quads, 3 * quads);
    }

    [Fact]
    public void StageDrawsOnlyItsDescendants()
    {
        Add(_archer, default);
        var stage = Scenes.Add(new ModelStage { Resolution = new(200, 300) });
        stage.Camera.LocalPosition = new(0, 1, -5);
        var diamond = stage.Add(new SceneObject { Components = [new ModelView { Model = Assets.Get<Model>("diamond") }] });
        _host.Step();

        Assert.Same(stage.Texture, _device.Views[0].Target);
        Assert.Null(_device.Views[1].Target);
        Assert.Equal(["diamond", "archer"], _device.Commands.Select(command => command.Model!.Name));

        diamond.SetParent(null);
        stage.Active = false;
        _host.Step();
        Assert.Equal(["diamond", "archer"], _device.Commands.Select(command => command.Model!.Name));
        Assert.DoesNotContain(_device.Views, view => view.Target != null);
    }

    [Fact]
    public void StripFillsItsLengthAndRebuildsWhenAnEndMoves()
    {
        var strip = new StripView { Models = [_archer], From = new(-2, 0, 0), To = new(2, 0, 0), Spacing = 1 };
        Scenes.Add(new SceneObject { Components = [strip] });
        _host.Step();
        Assert.Equal([-1.5f, -0.5f, 0.5f, 1.5f], _device.Instances.Select(instance => instance.WorldColumnX.W));
        Assert.True(_device.Instances[0].WorldColumnY.Z > 0); // its end covers the next one's end face
        strip.To = new(0, 0, 0);
        _host.Step();
        Assert.Equal(2, _device.Instances.Length);

        // A length that is not a multiple of the spacing leaves no gap either.
        strip.To = new(0.6f, 0, 0);
        _host.Step();
        Assert.Equal(3, _device.Instances.Length);
        Assert.InRange(_device.Instances[0].WorldColumnX.Z, 2.6f / 3, 2.6f / 3 + 0.01f);
    }

    [Fact]
    public void ReleasedModelIsCollectedOnceUnused()
    {
        var released = ShowAndRelease();
        _host.Step();
        GC.Collect();
        Assert.False(released.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShowAndRelease()
        {
            var view = Add(Assets.Get<Model>("diamond"), default);
            _host.Step();
            view.Object.DestroyNow();
            Assets.Release("diamond");
            return new WeakReference(view.Model);
        }
    }

    [Fact]
    public void FightSceneDoesNotAllocate()
    {
        var crowd = new SceneObject();
        for (int i = 0; i < 100; i++)
        {
            var view = new ModelView { Model = _archer, ShadowRadius = 0.4f };
            var animator = new Animator();
            crowd.Add(new SceneObject { Components = [view, animator], LocalPosition = new(i % 10 - 5, 0, i / 10) });
            animator.Play("run");
            animator.Play("attack", layer: 1);
        }

        Scenes.Add(crowd);
        var sparks = new Effect("sparks", new Emitter { Count = 12, Lifetime = new(0.5f), Gravity = 9, StreakSeconds = 0.05f });
        var shooter = Scenes.Add(new Shooter(sparks));
        _device.IsRecording = false;
        _host.Run(3);

        long before = GC.GetAllocatedBytesForCurrentThread();
        _host.Run(2);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(shooter.IsAlive());
    }

    private static ModelView Add(Model model, Vector3 at)
    {
        var view = new ModelView { Model = model };
        Scenes.Add(new SceneObject { LocalPosition = at, Components = [view] });
        return view;
    }

    private sealed class Shooter(Effect effect) : SceneObject
    {
        private readonly FloatingTextStyle _damage = new();
        private int _shot;

        protected override void Update()
        {
            effect.Take(new Vector3(_shot % 7 - 3, 1, 0));
            effect.Take(new Vector3(_shot % 5 - 3, 1, 2));
            FloatingTexts.Show(_damage, new(_shot % 7 - 3, 1, 0), ++_shot);
        }
    }
}
