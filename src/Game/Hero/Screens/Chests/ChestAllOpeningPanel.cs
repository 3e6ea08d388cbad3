using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests, the commonest first. The first press of the button finishes the animation.</summary>
public sealed class ChestAllOpeningPanel : DialogBase
{
    private const int Columns = 4, AnimatedTiles = 20;
    private const float StaggerSeconds = 0.07f, PopSeconds = 0.3f;
    private readonly Kit.CardGrid<Kit.ItemTile> _grid;
    private List<ItemQualityPair> _items = [];
    private Sequence _entrance;
    private bool _isFilling;

    public ChestAllOpeningPanel()
        : this(new Kit.Page(), new Kit.Button(UIColor.Green, "CONTINUE", 60) { Position = new(0, -740), Size = new(520, 150) })
    {
    }

    private ChestAllOpeningPanel(Kit.Page page, Button exitButton)
        : base(page, page, exitButton)
    {
        _grid = new(Columns, new(220), static () => new Kit.ItemTile(220), Fill) { Anchor = Anchor.Center, Size = new(980, 1200) };
        Children = [page, new Kit.Rays(2300, 0.2f), _grid, new Kit.Ribbon(UIColor.Orange, "NEW GEAR!", 92) { Position = new(0, 720), Size = new(920, 166) }, exitButton];
    }

    public void Show(List<ItemQualityPair> items)
    {
        _items = [.. items.OrderBy(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemSlotType)];
        Init();
        _entrance.Kill();
        (_entrance, _isFilling) = (Sequence.Of(this).Interval(PopSeconds), true);
        _grid.ScrollPosition = new(0, 1);
        _grid.Show(_items.Count);
        _isFilling = false;
        AudioManager.Instance.PlayAudio(AudioTypes.LevelComplete);
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, 0.12f).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, DoubleClickSeconds));

    protected override void ExitButtonClicked()
    {
        if (_entrance.IsDone)
        {
            Exit();
        }
        else
        {
            _entrance.Complete();
        }
    }

    private void Fill(Kit.ItemTile tile, int index)
    {
        tile.Show(_items[index].Rarity.UiColor, _items[index].Item.ItemSprite);
        tile.LocalScale = Vector3.One;
        if (_isFilling)
        {
            _entrance.Insert(StaggerSeconds * Math.Min(index, AnimatedTiles), tile.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack));
        }
    }
}
