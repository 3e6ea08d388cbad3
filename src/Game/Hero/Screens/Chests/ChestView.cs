/*
 * Animates a chest made of a base and a lid from a single clock. Play loads both models and runs
 * the time linearly from 0 to 1.7 seconds through Pose, which works out each position, angle,
 * scale and light from that time alone. Nothing carries over between frames, so a skipped
 * animation lands on the proper end pose.
 */
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>A chest's model, which drops in, jolts three times and throws its lid open.</summary>
public sealed class ChestView : Element
{
    /// <summary>Seconds from the start of the animation.</summary>
    public const float OpenTime = 1.2f;

    /// <summary>
    /// The jolts start at 0.45, 0.67 and 0.89 seconds and end at 1.11, just before the lid opens at
    /// 1.2. Longer or later jolts would run into the opening.
    /// </summary>
    private const float DropSeconds = 0.25f, FirstJoltTime = 0.45f, JoltSeconds = 0.22f, OpenSeconds = 0.5f, Yaw = 164, LidAngle = 112;
    private const int Jolts = 3;

    private readonly ModelView _baseView = new();
    private readonly ModelView _lidView = new();
    private readonly SceneObject _chest, _lid;
    private readonly Kit.Stage _stage;
    private readonly Kit.Glow _shadow = new(1) { Position = new(0, -300), Size = new(1100, 300), Color = Kit.Outline };
    private readonly Kit.Glow _light = new(1) { Position = new(0, 20), Size = new(1000, 420), Color = Color.FromHex("#FFF0A0") };

    public ChestView()
    {
        _chest = new SceneObject { Components = [_baseView] };
        // A child of the chest, so it shares the chest's jolts and squash; Pose turns it about
        // this point.
        _lid = _chest.Add(new SceneObject { Components = [_lidView], LocalPosition = new(0, 0.52f, -0.36f) });
        var renderer = new ModelToRawTextureRenderer();
        renderer.Stage.Add(_chest);
        renderer.Frame(1.95f, 0.68f);
        Children = [new Kit.Glow(1500, 0.35f) { Color = Kit.Gold }, _shadow, _stage = new Kit.Stage(renderer, 1080, 1000), _light];
    }

    public Sequence Play(ChestData chest)
    {
        _baseView.Model = Assets.Get<Model>(chest.Asset + "_base");
        _lidView.Model = Assets.Get<Model>(chest.Asset + "_lid");
        // Applied at once, so that the open lid of an earlier chest doesn't show.
        Pose(0);
        return Sequence.Of(this)
            .Append(Tween.To(this, static _ => 0f, static (view, time) => view.Pose(time), OpenTime + OpenSeconds, OpenTime + OpenSeconds).Ease(Ease.Linear));
    }

    private static float Progress(float time, float start, float seconds) => Math.Clamp((time - start) / seconds, 0, 1);

    /// <summary>
    /// Rises from 0 to 1 at half time and falls back. The clamp in Progress keeps it at practically
    /// 0 outside its span, so pulses can be added up without checks.
    /// </summary>
    private static float Pulse(float time, float start, float seconds) => MathF.Sin(MathF.PI * Progress(time, start, seconds));

    private void Pose(float time)
    {
        float fall = Ease.InQuad.Evaluate(Progress(time, 0, DropSeconds));
        float opening = Progress(time, OpenTime, OpenSeconds);
        float jolt = 0, tilt = 0;
        for (int i = 0; i < Jolts; i++)
        {
            // The jolts grow, with peaks of 1/3, 2/3 and 1, and the middle one tilts the other
            // way.
            float pulse = Pulse(time, FirstJoltTime + i * JoltSeconds, JoltSeconds) * (i + 1) / Jolts;
            jolt += pulse;
            tilt += i % 2 == 0 ? pulse : -pulse;
        }

        // Positive values flatten and widen the chest, on landing and just before the opening;
        // negative ones stretch it. At 0.24 it is 0.76 high and 1.12 wide.
        float squash = 0.24f * Pulse(time, DropSeconds, 0.2f) + 0.2f * Pulse(time, OpenTime - 0.1f, 0.14f) - 0.14f * Pulse(time, OpenTime + 0.04f, 0.25f) - 0.06f * jolt;
        _chest.LocalPosition = new(0, 0.16f * jolt, 0);
        _chest.LocalAngles = new(0, Yaw, 9 * tilt);
        _chest.LocalScale = new(1 + squash / 2, 1 - squash, 1 + squash / 2);
        // The factor 1.6 finishes the lid's swing about 0.31 seconds after OpenTime, ahead of the
        // light.
        _lid.LocalAngles = new(-14 * jolt - LidAngle * Ease.OutBack.Evaluate(MathF.Min(1, 1.6f * opening)), 0, 0);
        _stage.Position = new(0, 60 + 1300 * (1 - fall));
        _shadow.Alpha = 0.55f * fall;
        // Flickers with the jolts, flares up in the first sixth of the opening and then dims to
        // 0.6.
        _light.Alpha = MathF.Max(0.7f * jolt, MathF.Min(1, 6 * opening) * (1 - 0.4f * opening));
    }
}
