/*
 * Builds the scene behind a gallery screen: a camera looking down a road, a crowd, gates and
 * props, then a canvas with the screen and the optional dialog on top. The constructor places
 * everything at once; the dialog's Init waits until the first frame, when it already hangs in the
 * canvas.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A screen over a road with a crowd, as it is seen in the game, and perhaps a dialog over that.</summary>
internal sealed class GalleryBackdrop : SceneObject
{
    private const int Warriors = 37;

    private readonly DialogBase? _dialog;

    public GalleryBackdrop(Element screen, DialogBase? dialog = null)
    {
        Add(new Camera { LocalPosition = new(0, 11, -9.5f), LocalAngles = new(45, 0, 0) });
        for (int i = 0; i < 12; i++)
        {
            Place("road", new(0, 0, i * 6 - 9));
        }

        for (int i = 0; i < Warriors; i++)
        {
            // Sunflower seeds lie like this: evenly, without rows.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The radius grows with the square root of the index, so the crowd keeps an even
            // density: 0.36 for the first, about 2.19 for the last of the 37.
            Place("archer", new Vector3(cos, 0, sin) * 0.36f * MathF.Sqrt(i + 1), 0.75f, "run", 0.3f);
        }

        Place("gate_good", new(-1.2f, 0, 5.2f), 0.58f);
        Place("gate_bad", new(1.2f, 0, 5.2f), 0.58f);
        for (int i = 0; i < 4; i++)
        {
            // Remainder and whole division turn the index into two columns and two rows: i = 3
            // gives x 1.9 and z 8.5.
            Place("caveman", new(1.1f + i % 2 * 0.8f, 0, 7.6f + i / 2 * 0.9f), 0.8f, "idle", 0.3f, turn: 180);
            Place("coin_stack", new(-1.7f + i % 2 * 0.8f, 0, 7.6f + i / 2 * 0.9f), 0.7f);
            Place("pirates_scenery_1", new(i % 2 == 0 ? -5.2f : 5.2f, 0, 1 + i * 3), 0.5f);
        }

        var canvas = Add(new Canvas { Children = [screen] });
        // Kept in the field for OnFirstFrame; without a dialog both steps are skipped.
        if ((_dialog = dialog) != null)
        {
            canvas.Add(_dialog);
        }
    }

    /// <summary>Opened as its owner does it.</summary>
    protected override void OnFirstFrame() => _dialog?.Init();

    private void Place(string model, Vector3 at, float size = 1, string? clip = null, float shadow = 0, float turn = 0)
    {
        var animator = new Animator();
        Add(new SceneObject { LocalPosition = at, LocalAngles = new(0, turn, 0), LocalScale = new(size), Components = [new ModelView { Model = Assets.Get<Model>(model), Shadow = shadow }, animator] });
        if (clip != null)
        {
            animator.Play(clip);
        }
    }
}
