/*
 * Throws icons outwards from a pool that grows to the largest count requested and is reused by
 * later bursts.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>Stars that fly out of the element's centre.</summary>
public sealed class SparkBurst : Element
{
    private readonly List<Kit.Icon> _sparks = [];

    public SparkBurst() => HitTest = HitTestMode.None;

    public void Emit(int count, float radius, Color color)
    {
        while (_sparks.Count < count)
        {
            // The size depends on the index in the pool and cycles through 50, 68, 86 and 104.
            _sparks.Add(Add(new Kit.Icon("spark", 50 + _sparks.Count % 4 * 18)));
        }

        for (int i = 0; i < count; i++)
        {
            var spark = _sparks[i];
            float seconds = 0.6f + i % 5 * 0.12f;
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // A spark may still be flying from the last burst, and its old tweens would compete
            // with the new ones.
            Tween.KillAll(spark);
            spark.Position = Vector2.Zero;
            spark.LocalScale = Vector3.One;
            spark.Color = i % 3 == 0 ? Color.White : color;
            // The distance cycles through seven steps, from 0.45 to 0.99 of the radius.
            spark.SlideTo(new Vector2(cos, sin) * radius * (0.45f + i % 7 * 0.09f), seconds).Ease(Ease.OutCubic);
            spark.ScaleTo(0, seconds).Ease(Ease.InCubic);
        }
    }
}
