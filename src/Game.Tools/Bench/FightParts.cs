using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Tells which part of the benchmark's fight a draw command belongs to.</summary>
public sealed class FightParts
{
    /// <summary>The parts by the name of their models. Whatever else stands in the world is a road object.</summary>
    private readonly Dictionary<string, FightPart> _parts = [];

    public FightParts()
    {
        var level = LevelManager.Instance.CurrentLevel!;
        AddViews(FightPart.Enemies, level.Children.OfType<Enemy>());
        AddViews(FightPart.Crowd, [level.Player]);
        AddViews(FightPart.Scenery, [level.FindInTree<Landscape>()!]);
        var strips = new List<StripView>();
        level.FindAllInTree(strips);
        Add(FightPart.Scenery, strips.SelectMany(static strip => strip.Models));
        Add(FightPart.Shots, BulletCatalog.Current.Types.Values.Append(BulletCatalog.Current.Enemy).Select(static visuals => visuals.Model));
    }

    public FightPart Find(in DrawCommand command, in RenderView view) =>
        !view.HasDepth ? FightPart.Ui
        : command.Model == null ? FightPart.Effects
        : _parts.GetValueOrDefault(command.Model.Name, FightPart.RoadObjects);

    private void AddViews(FightPart part, IEnumerable<SceneObject> roots)
    {
        var views = new List<ModelView>();
        foreach (var root in roots)
        {
            root.FindAllInTree(views, includeInactive: true);
        }

        Add(part, views.SelectMany(static view => view.Attachments.Select(static attachment => attachment.Model).Append(view.Model)));
    }

    private void Add(FightPart part, IEnumerable<Model?> models)
    {
        foreach (var model in models.OfType<Model>())
        {
            _parts[model.Name] = part;
        }
    }
}
