using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>Shows the board and replays its moves. The rules have already applied a move, so a replay can stop at any time.</summary>
public sealed class MineBoardView : Element
{
    public const float Pitch = 140, Width = MineGrid.Columns * Pitch, Height = MineGrid.VisualRows * Pitch;

    private const float StepSeconds = 0.1f, ShiftSeconds = 0.3f, FastShiftSeconds = 0.14f, LightDelayPerCell = 0.05f;

    private readonly List<MineCellView> _cells = [];
    private readonly Element _rows = new() { Anchor = Anchor.Fill, HitTest = HitTestMode.None };
    private readonly Element _shaker;
    private readonly MineEffects _effects;
    private readonly MineToolbar _toolbar;
    private Coroutine _replay;

    public MineBoardView(MineEffects effects, MineToolbar toolbar)
    {
        (_effects, _toolbar) = (effects, toolbar);
        (Size, HitTest, ClipsChildren) = (new(Width + 24, Height), HitTestMode.Block, true);
        _shaker = Add(new Element { Anchor = Anchor.Fill, Children = [_rows] });
        _cells.AddRange(MineGrid.Positions.Select(_ => _rows.Add(new MineCellView())));
    }

    /// <summary>Raised when a row starts to slide; receives the duration.</summary>
    public Action<float>? OnShiftStarted { get; set; }

    /// <summary>Raised when a row has finished sliding.</summary>
    public Action? OnBoardScrolledVisually { get; set; }

    public bool IsBoardAnimationPlaying => !_replay.IsDone;

    public MineCellView this[GridPosition position] => _cells[position.Row * MineGrid.Columns + position.Column];

    public void Init()
    {
        _replay.Stop();
        Tween.KillAll(_rows);
        foreach (var position in MineGrid.Positions)
        {
            this[position].Bind(MineManager.Instance.MineBoard.MineGrid[position]);
        }

        PlaceCells();
    }

    public Vector2 ToCanvas(GridPosition position) => ToWorld(new(ToLocal(position), 0)).AsVector2();

    /// <summary>The result may lie outside the grid.</summary>
    public GridPosition ToGrid(Vector2 point)
    {
        var local = ToLocal(new Vector3(point, 0));
        return new((int)MathF.Floor((Height / 2 - local.Y) / Pitch), (int)MathF.Floor((local.X + Width / 2) / Pitch));
    }

    public void ClearAim() => _cells.ForEach(static cell => cell.OnEffectorExit());

    public void Play(MineMove move)
    {
        foreach (var hit in move.Steps.SelectMany(static step => step).Where(static hit => hit.IsBroken))
        {
            _toolbar.Find(MineUtils.MineBrickTypeToCurrencyType(hit.Brick!.BrickType))?.Withhold((int)hit.Brick.RewardAmount);
        }

        _replay = Run(Replay(move));
    }

    private static Vector2 ToLocal(GridPosition position) => new((position.Column + 0.5f) * Pitch - Width / 2, Height / 2 - (position.Row + 0.5f) * Pitch);

    private IEnumerator<Wait> Replay(MineMove move)
    {
        if (move.Tool == MineCellEffector.Dynamite)
        {
            _effects.LightFuse(ToCanvas(move.Target));
            yield return Wait.Seconds(MineEffects.FuseSeconds);
            _effects.PlayToolSound("mine_blast");
            Shake(30, 0.5f);
        }
        else if (move.Tool == MineCellEffector.Drill)
        {
            _effects.RunDrill(ToCanvas(move.Steps[0][0].Position), ToCanvas(move.Steps[^1][0].Position), (move.Steps.Count - 1) * StepSeconds);
            Shake(10, move.Steps.Count * StepSeconds);
        }
        else
        {
            _effects.SwingPickaxe(ToCanvas(move.Target));
            Shake(7, 0.18f);
        }

        foreach (var step in move.Steps)
        {
            step.ForEach(hit => PlayHit(hit, move.Tool));
            FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
            if (move.Tool.IsBooster)
            {
                yield return Wait.Seconds(StepSeconds);
            }
        }

        foreach (var position in MineGrid.Positions)
        {
            this[position].SpreadLight(Vector2.Distance(ToLocal(position), ToLocal(move.Target)) / Pitch * LightDelayPerCell);
        }

        foreach (var row in move.NewRows)
        {
            yield return Wait.For(Shift(row, move.NewRows.Count > 2 ? FastShiftSeconds : ShiftSeconds));
        }
    }

    private void PlayHit(MineHit hit, MineCellEffector tool)
    {
        var (cell, point) = (this[hit.Position], ToCanvas(hit.Position));
        cell.ShowContents();
        if (hit.Position.IsVisible)
        {
            _effects.PlayHit(hit, point, tool.IsBooster && cell.Cell.CellConfig!.CellType != CellType.ChestReward);
        }

        if (hit.IsBroken)
        {
            ShowReward(MineUtils.MineBrickTypeToCurrencyType(hit.Brick!.BrickType), hit.Brick.RewardAmount, point);
        }
        else
        {
            cell.Shake();
        }
    }

    private void ShowReward(CurrencyType currency, float amount, Vector2 point)
    {
        if (currency == CurrencyType.None)
        {
            return;
        }

        _effects.ShowAmount(currency, amount, point);
        if (_toolbar.Find(currency) is { } button)
        {
            _effects.FlyTools(button, (int)amount, point);
        }
        else
        {
            UIManager.Instance.CurrencyUIController.CollectViaParticle(currency, amount, new(point, 0), CurrencyParticleType.UIPosition, 0, null);
        }
    }

    /// <summary>Slides every row up by one, then reuses the views of the row that left for the new bottom row.</summary>
    private IEnumerator<Wait> Shift(MineCellData[] newRow, float seconds)
    {
        _effects.PlayToolSound("mine_slide");
        OnShiftStarted?.Invoke(seconds);
        yield return Wait.For(_rows.SlideTo(new(0, Pitch), seconds).Ease(Ease.Linear));
        foreach (var cell in newRow)
        {
            var view = _cells[0];
            _cells.RemoveAt(0);
            _cells.Add(view);
            view.Bind(cell);
        }

        PlaceCells();
        OnBoardScrolledVisually?.Invoke();
    }

    private void PlaceCells()
    {
        _rows.Position = Vector2.Zero;
        foreach (var position in MineGrid.Positions)
        {
            this[position].Position = ToLocal(position);
        }
    }

    private void Shake(float strength, float seconds)
    {
        Tween.KillAll(_shaker, complete: true);
        _shaker.Shake(TransformChannel.Position, strength, seconds, vibrato: 30);
    }
}
