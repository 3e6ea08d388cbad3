using System.Numerics;
using Engine;
using Game.Core;
using Game.Extras;
using Game.Levels;

namespace Game.Tools;

/// <summary>Labelled grids of all models, animation clips and particle effects.</summary>
internal sealed class AssetPages : IGalleryPages
{
    private const float Cell = 2.4f;

    public IEnumerable<GalleryPage> Pages =>
    [
        new("models") { Standalone = Models },
        new("clips") { Standalone = Clips },
        new("warrior-looks") { Standalone = WarriorLooks },
        new("effects") { Standalone = Effects, SettleSeconds = 0.25f },
    ];

    /// <summary>Every model scaled to the same size, playing its run clip or else its first, labelled with its mesh memory.</summary>
    private static SceneObject Models() => BuildGrid(Assets.NamesOf<Model>().ToList(), static name => Model(name), SizeOf);

    /// <summary>One model of each character type, once per animation clip.</summary>
    private static SceneObject Clips()
    {
        var characters = Assets.NamesOf<Model>().Where(static name =>
            !name.Contains('_') || name.StartsWith("champion_", StringComparison.Ordinal) || (name.EndsWith("_1", StringComparison.Ordinal) && !name.Contains("enemy")));
        var names = characters.SelectMany(static name => Assets.Get<Model>(name).Clips.Select(clip => $"{name} {clip.Name}")).ToList();
        return BuildGrid(names, static name => Model(name.Split(' ')[0], name.Split(' ')[1]));
    }

    /// <summary>Each era's warriors by level, as the game's camera sees them.</summary>
    private static SceneObject WarriorLooks()
    {
        var looks = GameContent.Current.Timelines.Eras.DistinctBy(static era => era.EraName)
            .SelectMany(static era => era.WarriorTypeData.WarriorTypes.Select((type, index) => (Name: $"{era.EraName} {index + 1}", Type: type)))
            .ToDictionary(static look => look.Name, static look => look.Type);
        return BuildGrid([.. looks.Keys], name =>
        {
            var item = Model(looks[name].Model);
            item.LocalAngles = new(-36, 155, 0);
            item.Children[0].Get<ModelView>().Tint = looks[name].Skin;
            return item;
        }, columns: GameContent.Current.Timelines.Eras[0].WarriorTypeData.WarriorTypes.Count);
    }

    private static SceneObject Effects() => BuildGrid(Assets.NamesOf<Effect>().ToList(), name => new EffectLoop(Assets.Get<Effect>(name)));

    private static SceneObject Model(string name, string? clip = null)
    {
        var model = Assets.Get<Model>(name);
        var item = new SceneObject();
        var animator = new Animator();
        float scale = 1.7f / MathF.Max(model.Bounds.Size.X, MathF.Max(model.Bounds.Size.Y, model.Bounds.Size.Z));
        item.LocalScale = new(scale);
        item.LocalAngles = new(0, 205, 0);
        item.LocalPosition = new(0, -model.Bounds.Center.Y * scale, 0);
        item.Add(new ModelView { Model = model });
        item.Add(animator);
        if (model.Clips.Count > 0)
        {
            animator.Play(clip ?? (model.Find("run") ?? model.Clips[0]).Name);
        }

        return new SceneObject { Children = [item] };
    }

    private static string SizeOf(string model) => StringUtils.FormatSize((ulong)Assets.Get<Model>(model).CalculateMeshSize());

    private static SceneObject BuildGrid(List<string> names, Func<string, SceneObject> create, Func<string, string>? caption = null, int columns = 0)
    {
        columns = columns > 0 ? columns : (int)MathF.Ceiling(MathF.Sqrt(names.Count * Screen.Size.X / Screen.Size.Y));
        float height = columns * Cell * Screen.Size.Y / Screen.Size.X;
        float unit = Screen.Size.Y / height;
        var labels = new Canvas();
        var page = new SceneObject
        {
            Children = [new Camera { OrthographicHeight = height, LocalPosition = new(0, 0, -50), Far = 100 }, labels],
        };
        for (int i = 0; i < names.Count; i++)
        {
            var position = new Vector2((i % columns - (columns - 1) / 2f) * Cell, height / 2 - (i / columns + 0.5f) * Cell);
            var item = create(names[i]);
            item.LocalPosition = new(position, 0);
            page.Add(item);
            labels.Add(new Label
            {
                Text = caption == null ? names[i] : $"{names[i]}\n{caption(names[i])}",
                RichText = false,
                AutoSize = new(10, caption == null ? 22 : 16),
                Size = new(Cell * unit * 0.96f, 36),
                Position = new Vector2(position.X, position.Y - Cell * 0.43f) * unit,
            });
        }

        return page;
    }

    private sealed class EffectLoop(Effect effect) : SceneObject
    {
        private ParticleSystem? _particles;
        private double _nextPlayTime;

        protected override void Update()
        {
            if (Time.Game >= _nextPlayTime)
            {
                _nextPlayTime = Time.Game + 1.2;
                if (_particles is { IsPlaying: true })
                {
                    _particles.Stop();
                }

                _particles = effect.Take(WorldPosition);
            }
        }
    }
}
