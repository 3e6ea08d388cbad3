/*
 * Lays out named assets in a grid that suits the shape of the screen, with a label under each.
 * Models, Clips and Effects collect the names and pass Show a function that makes the thing for
 * one name. Model scales and centers a figure and plays a clip, and Repeater starts an effect
 * again and again. Things are placed in world units and labels in canvas units, so Show derives
 * both from one view height.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>All models and all effects, each with its name.</summary>
internal static class GalleryWorld
{
    private const float Cell = 2.4f;

    /// <summary>Every model at the same size, in its run or its first clip, with the room it takes.</summary>
    public static SceneObject Models() => Show(Assets.NamesOf<Model>().ToList(), static name => Model(name), SizeOf);

    /// <summary>One of each kind of figure in all its clips.</summary>
    public static SceneObject Clips()
    {
        // Takes names without an underscore, and of the rest those ending in "_1" that do not
        // contain "enemy".
        var figures = Assets.NamesOf<Model>().Where(static name => !name.Contains('_') || (name.EndsWith("_1", StringComparison.Ordinal) && !name.Contains("enemy")));
        var names = figures.SelectMany(static name => Assets.Get<Model>(name).Clips.Select(clip => $"{name} {clip.Name}")).ToList();
        // Name and clip travel as one string and are split at spaces, so neither may contain a
        // space.
        return Show(names, static name => Model(name.Split(' ')[0], name.Split(' ')[1]));
    }

    /// <summary>Every effect, again and again.</summary>
    public static SceneObject Effects() => Show(Assets.NamesOf<Effect>().ToList(), name => new Repeater(Assets.Get<Effect>(name)));

    private static SceneObject Model(string name, string? clip = null)
    {
        var model = Assets.Get<Model>(name);
        var (thing, animator) = (new SceneObject(), new Animator());
        // The longest side becomes 1.7, which fits a cell of 2.4: a model 2 high and narrower is
        // scaled by 0.85.
        float scale = 1.7f / MathF.Max(model.Bounds.Size.X, MathF.Max(model.Bounds.Size.Y, model.Bounds.Size.Z));
        thing.LocalScale = new(scale);
        thing.LocalAngles = new(0, 205, 0);
        thing.LocalPosition = new(0, -model.Bounds.Center.Y * scale, 0);
        thing.Add(new ModelView { Model = model });
        thing.Add(animator);
        if (model.Clips.Count > 0)
        {
            animator.Play(clip ?? (model.Find("run") ?? model.Clips[0]).Name);
        }

        // The outer object is needed because Show sets the position of what it gets; the centering
        // offset on the inner one survives that.
        return new SceneObject { Children = [thing] };
    }

    private static string SizeOf(string model) => StringUtils.FormatSize((ulong)Assets.Get<Model>(model).CalculateMeshSize());

    private static SceneObject Show(List<string> names, Func<string, SceneObject> make, Func<string, string>? note = null)
    {
        // With 60 names on 1080 by 1920 the root of 33.75 is 5.8, so there are 6 columns. The view
        // is then 6 * 2.4 * 1920 / 1080 = 25.6 high, and one world unit is 75 on the canvas.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(names.Count * Screen.Size.X / Screen.Size.Y));
        float height = columns * Cell * Screen.Size.Y / Screen.Size.X;
        float unit = Screen.Size.Y / height;
        var labels = new Canvas();
        var page = new SceneObject
        {
            Children = [new Camera { FlatHeight = height, LocalPosition = new(0, 0, -50), Far = 100 }, labels],
        };
        for (int i = 0; i < names.Count; i++)
        {
            // Rows fill from the top left, centered across. With 6 columns and height 25.6, item 7
            // is in column 1 of row 1, at x -3.6 and y 9.2.
            var place = new Vector2((i % columns - (columns - 1) / 2f) * Cell, height / 2 - (i / columns + 0.5f) * Cell);
            var thing = make(names[i]);
            thing.LocalPosition = new(place, 0);
            page.Add(thing);
            labels.Add(new Label
            {
                Text = note == null ? names[i] : $"{names[i]}\n{note(names[i])}",
                Tags = false,
                AutoSize = new(10, note == null ? 22 : 16),
                Size = new(Cell * unit * 0.96f, 36),
                Position = new Vector2(place.X, place.Y - Cell * 0.43f) * unit,
            });
        }

        return page;
    }

    private sealed class Repeater(Effect effect) : SceneObject
    {
        private Particles? playing;
        private double next;

        protected override void Update()
        {
            // As next starts at zero, the first update plays at once. After that a new effect is
            // taken every 1.2 of game time, and one still playing is stopped first so that they
            // don't pile up.
            if (Time.Game >= next)
            {
                next = Time.Game + 1.2;
                if (playing is { IsPlaying: true })
                {
                    playing.Stop();
                }

                playing = effect.Take(WorldPosition);
            }
        }
    }
}
