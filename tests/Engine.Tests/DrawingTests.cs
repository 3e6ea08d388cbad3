/*
 * Checks what the renderer sends to the graphics device, and that drawing leaves nothing behind.
 * Scenes are built from objects, then host.Step draws a frame into RecordingDevice, whose
 * commands, figures, rectangles and views the tests compare. The constructor sets up the host
 * before it loads the archer and adds the camera, since Assets and Scenes are static and work on
 * the running host.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly RecordingDevice device = new();
    private readonly Host host;
    private readonly Model archer;

    public DrawingTests()
    {
        host = new(new HostOptions { Content = TestContent.Folder, Device = device });
        archer = Assets.Get<Model>("archer");
        Scenes.Add(new Camera { LocalPosition = new(0, 5, -10), LocalAngles = new(20, 0, 0) });
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void InstancesShareOneCommandAndTransparentOnesDrawLast()
    {
        Add(archer, new(0, 0, 0)).Tint = Color.White.Fade(0.5f);
        Add(archer, new(1, 0, 0));
        Add(Assets.Get<Model>("diamond"), new(2, 0, 0)).Shadow = 0.4f;
        Add(archer, new(-1, 0, 0));
        // This archer stands behind the camera, the next far to its side and the last far away;
        // none of them may appear in the counts below.
        Add(archer, new(0, 0, -30));
        Add(archer, new(60, 0, 0));
        Add(archer, new(0, 0, 500));
        host.Step();

        Assert.Equal([DrawStep.Models, DrawStep.Models, DrawStep.Rectangles, DrawStep.GlassModels], device.Commands.Select(command => command.Step));
        Assert.Equal([2, 1, 4, 1], device.Commands.Select(command => command.Count));
        Assert.Equal(archer, device.Commands[0].Model);
        // Right.W holds the X position, so the first opaque archer is the one at 1; the faded one
        // went to the glass step.
        Assert.Equal(1, device.Figures[device.Commands[0].First].Right.W);
    }

    [Fact]
    public void WorldCanvasesDrawBackToFront()
    {
        float[] depths = [5, 20, 0, 10];
        foreach (float z in depths)
        {
            Scenes.Add(new Canvas { InWorld = true, Size = new(100), LocalPosition = new(0, 1, z), Children = [new Image { Pin = Pin.Fill }] });
        }

        host.Step();
        // The camera looks towards positive Z, so the largest Z is farthest away and must come
        // first for nearer canvases to cover it.
        Assert.Equal([20, 10, 5, 0], device.Rectangles.Select(static quad => MathF.Round(quad.Item1.Position.Z)));
    }

    [Fact]
    public void StageDrawsOnlyItsDescendants()
    {
        Add(archer, default);
        var stage = Scenes.Add(new ModelStage { Pixels = new(200, 300) });
        stage.Camera.LocalPosition = new(0, 1, -5);
        var diamond = stage.Add(new SceneObject { Components = [new ModelView { Model = Assets.Get<Model>("diamond") }] });
        host.Step();

        // The stage's picture is drawn before the main view, whose target is null, so that view
        // can use it in the same frame.
        Assert.Same(stage.Picture, device.Views[0].Target);
        Assert.Null(device.Views[1].Target);
        Assert.Equal(["diamond", "archer"], device.Commands.Select(command => command.Model!.Name));

        diamond.SetParent(null);
        stage.Active = false;
        host.Step();
        // The names match the earlier list, but now both models are in the main view: the diamond
        // has left the stage, and the inactive stage adds no view.
        Assert.Equal(["diamond", "archer"], device.Commands.Select(command => command.Model!.Name));
        Assert.DoesNotContain(device.Views, view => view.Target != null);
    }

    [Fact]
    public void StripFillsItsLengthAndRebuildsWhenAnEndMoves()
    {
        var strip = new StripView { Models = [archer], From = new(-2, 0, 0), To = new(2, 0, 0), Spacing = 1 };
        Scenes.Add(new SceneObject { Components = [strip] });
        host.Step();
        // A length of 4 at spacing 1 gives four slots, each with its model in the middle, from
        // -1.5 to 1.5.
        Assert.Equal([-1.5f, -0.5f, 0.5f, 1.5f], device.Figures.Select(instance => instance.Right.W));
        strip.To = new(0, 0, 0);
        host.Step();
        Assert.Equal(2, device.Figures.Length);

        // A length that is not a multiple of the spacing leaves no gap either.
        strip.To = new(0.6f, 0, 0);
        host.Step();
        Assert.Equal(3, device.Figures.Length);
        // A length of 2.6 takes three models, each scaled to 2.6 / 3 = 0.867 or slightly more so
        // that they meet.
        Assert.InRange(device.Figures[0].Right.Z, 2.6f / 3, 2.6f / 3 + 0.01f);
    }

    [Fact]
    public void ReleasedModelIsCollectedOnceUnused()
    {
        var released = ShowAndRelease();
        host.Step();
        GC.Collect();
        Assert.False(released.IsAlive);

        // Without NoInlining the view could stay reachable from the test's own stack frame, and
        // the collection would not free the model.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShowAndRelease()
        {
            var view = Add(Assets.Get<Model>("diamond"), default);
            host.Step();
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
            var (view, animator) = (new ModelView { Model = archer, Shadow = 0.4f }, new Animator());
            crowd.Add(new SceneObject { Components = [view, animator], LocalPosition = new(i % 10 - 5, 0, i / 10) });
            animator.Play("run");
            animator.Play("attack", layer: 1);
        }

        Scenes.Add(crowd);
        var sparks = new Effect("sparks", new Emitter { Count = 12, Life = new(0.5f), Gravity = 9, Streak = 0.05f });
        var shooter = Scenes.Add(new Shooter(sparks));
        // Stops the device from keeping frames, so that its own lists do not count as allocations.
        // The three seconds that follow let pools and buffers reach their full size before
        // measuring.
        device.Keeps = false;
        host.Run(3);

        // Counts this thread's allocations alone; work on other threads would go unseen.
        long before = GC.GetAllocatedBytesForCurrentThread();
        host.Run(2);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(shooter.IsAlive());
    }

    private static ModelView Add(Model model, Vector3 at)
    {
        var view = new ModelView { Model = model };
        Scenes.Add(new SceneObject { LocalPosition = at, Components = [view] });
        // Returns the view so that a test can still set its tint or shadow before the step draws
        // it.
        return view;
    }

    private sealed class Shooter(Effect effect) : SceneObject
    {
        private int shot;

        protected override void Update()
        {
            effect.Take(new Vector3(shot % 7 - 3, 1, 0));
            effect.Take(new Vector3(shot % 5 - 3, 1, 2));
            // Arguments are evaluated from left to right, so the position uses the old count and
            // the text the new one: the first call shows 1 at X -3.
            FloatingTexts.Show(FloatingStyle.Damage, new(shot % 7 - 3, 1, 0), ++shot);
        }
    }
}
