using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>One cell of the board: open, a brick or a chest. It shows its cell's state only when told to, so that a move can be replayed.</summary>
public sealed class CellItem : Element
{
    private const float LightSeconds = 0.3f;

    private static readonly Color _refusedTint = Color.FromHex("#FF5A5A");

    private readonly Image _brick = new() { Anchor = Anchor.Fill };
    private readonly Kit.Icon _item = new("chest", 96);
    private readonly Kit.Icon _crack = new("crack", 124);
    private readonly Kit.Rays _rays = new(250, 0.8f) { Color = Kit.Gold };
    private readonly Kit.Panel _border = new("selected") { Anchor = Anchor.Fill, Active = false };
    private readonly Element _visuals;
    private Tween _lightTween;

    /// <summary>The row in the whole mine. The rules may have scrolled the cell out while it is still shown.</summary>
    private int _configRowIndex;

    public CellItem()
    {
        Size = new(MineBoardView.Pitch - 2);
        HitTest = HitTestMode.None;
        Children = [_rays, _visuals = new Element { Anchor = Anchor.Fill, Children = [_brick, _item, _crack] }, _border];
    }

    public MineCellData Cell { get; private set; } = null!;

    /// <summary>True if the cell holds a chest that has not been claimed.</summary>
    public bool HasChest => MineManager.Instance.MineBoard.HasChest(Cell, _configRowIndex);

    public bool IsInteractable => MineManager.Instance.MineBoard.IsInteractable(Cell);

    /// <summary>0 is dark, 1 is lit.</summary>
    private float Light
    {
        get;
        set
        {
            field = value;
            _brick.Color = _item.Color = Color.Lerp(MineAssets.Current.CellUninteractableColor, MineAssets.Current.CellInteractableColor, value);
        }
    }

    public void OnCellAssign(MineCellData cell, int configRowIndex)
    {
        (Cell, _configRowIndex) = (cell, configRowIndex);
        _lightTween.Kill();
        Light = IsInteractable ? 1 : 0;
        UpdateView();
    }

    public void UpdateView()
    {
        var type = Cell.CellConfig!.BrickType;
        var reward = MineUtils.MineBrickTypeToCurrencyType(type);
        bool isChest = HasChest;
        var (top, left, bottom, right) = isChest ? MineSystemConfiguration.Current.GetChestBlock(_configRowIndex, Cell.Column) : default;
        bool showsChest = isChest && (_configRowIndex, Cell.Column) == (bottom, left); // the last cell of a large chest to scroll out
        _brick.Active = Cell.IsBrick();
        _rays.Active = showsChest && IsInteractable;
        _brick.Sprite = Assets.Get<Sprite>((type.IsStone() ? "brick_stone" : "brick_soil") + reward switch
        {
            CurrencyType.TalentTicket1 => "_coal",
            CurrencyType.TalentTicket2 => "_ruby",
            CurrencyType.Diamond => "_diamond",
            _ => "",
        });
        _item.Active = showsChest || (_brick.Active && reward.IsMineTool());
        _item.Sprite = isChest || !_item.Active ? Assets.Get<Sprite>("chest") : MineAssets.IconOf(reward);
        _item.Size = new(isChest ? 128 + MineBoardView.Pitch * Math.Min(bottom - top, right - left) : 104);
        _item.Position = _rays.Position = new Vector2(right - left, bottom - top) * (MineBoardView.Pitch / 2);

        // The crack grows with every hit.
        float damage = 1 - (float)Cell.Health / MineSystemConfiguration.Current.GetHealth(type);
        _crack.Active = _brick.Active && damage > 0;
        _crack.LocalScale = new(MathF.Min(1, 0.45f + damage * 0.8f));
    }

    /// <summary>Fades the light in if the cell has been reached since it was last shown.</summary>
    public void SpreadLight(float delay)
    {
        if (IsInteractable && Light < 1 && _lightTween.IsDone)
        {
            _lightTween = Tween.To(this, static view => view.Light, static (view, light) => view.Light = light, 1f, LightSeconds).Delay(delay);
            UpdateView();
        }
    }

    public void Shake()
    {
        Tween.KillAll(_visuals, complete: true);
        _visuals.Punch(TransformChannel.Scale, new Vector3(0.1f, -0.16f, 0), 0.25f, vibrato: 16);
        _visuals.Shake(TransformChannel.Position, 9, 0.25f, vibrato: 30);
    }

    /// <summary>Shows the aiming border, except on a chest.</summary>
    public void OnEffectorEnter(MineCellEffector tool)
    {
        _border.Active = !HasChest;
        _border.Color = tool.IsBooster || IsInteractable ? Color.White : _refusedTint;
    }

    public void OnEffectorExit() => _border.Active = false;
}
