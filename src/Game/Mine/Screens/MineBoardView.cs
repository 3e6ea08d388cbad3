/*
 * Keeps one view per grid cell and plays a finished move on them as a coroutine: the tool, then
 * the hits step by step, then the spreading light, then a slide for each new row. Call Init before
 * the first Play, and Exit when leaving. Play first withholds what the bricks have paid, either in
 * a toolbar button or in the header, and each hit hands its share back as its brick breaks. Cell
 * data is read from the rules, so the views only have to catch up.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>Shows the board and replays its moves. The rules have already applied a move, so a replay can stop at any time.</summary>
public sealed class MineBoardView : Element
{
    public const float Pitch = 140;
    public const float Width = MineGrid.VisualColumns * Pitch;
    public const float Height = MineGrid.VisualRows * Pitch;

    /// <summary>How long a row slides.</summary>
    public const float ShiftSeconds = 0.3f;

    private const float StepSeconds = 0.1f, LightDelayPerCell = 0.05f;

    /// <summary>
    /// Row by row from the top, the order the indexer relies on. RecycleTopRow has to preserve it.
    /// </summary>
    private readonly List<CellItem> _cells = [];
    private readonly Element _rows = new() { Anchor = Anchor.Fill, HitTest = HitTestMode.None };
    /// <summary>
    /// Holds the shake apart from the slide of _rows, since both animate a position and would
    /// otherwise overwrite each other.
    /// </summary>
    private readonly Element _shaker;
    private readonly MineEffects _effects;
    private readonly MineCellEffectorVisualsController _toolbar;

    /// <summary>Bricks that have paid into the header's currencies, but have not broken on screen yet.</summary>
    private readonly List<MineHit> _withheldHits = [];
    private Coroutine _replay;

    /// <summary>The row of the whole mine that is shown at the top; during a replay it lags behind the rules.</summary>
    private int _topRowIndex;

    public MineBoardView(MineEffects effects, MineCellEffectorVisualsController toolbar)
    {
        (_effects, _toolbar) = (effects, toolbar);
        Size = new(Width + 24, Height);
        HitTest = HitTestMode.Block;
        ClipsChildren = true;
        _shaker = Add(new Element { Anchor = Anchor.Fill, Children = [_rows] });
        _cells.AddRange(MineGrid.GetAllCells().Select(_ => _rows.Add(new CellItem())));
    }

    /// <summary>Raised when a row starts to slide.</summary>
    public Action? OnShiftStarted { get; init; }

    /// <summary>Raised when a row has finished sliding.</summary>
    public Action? OnBoardScrolledVisually { get; init; }

    public bool IsBoardAnimationPlaying => !_replay.IsDone;

    /// <summary>When a row last started or finished moving up, by <see cref="Time.Real"/>.</summary>
    public double LastScrollTime { get; private set; }

    public CellItem this[GridPosition position] => _cells[position.Row * MineGrid.Columns + position.Column];

    /// <summary>
    /// Binds each view to its cell and takes the top row from the save, which also discards
    /// whatever an interrupted replay left behind.
    /// </summary>
    public void Init()
    {
        _topRowIndex = MineManager.SaveData.TopRowIndex;
        foreach (var position in MineGrid.GetAllCells())
        {
            this[position].OnCellAssign(MineManager.Instance.MineBoard.MineGrid[position], _topRowIndex + position.Row);
        }

        PlaceCells();
    }

    /// <summary>
    /// Stops the coroutine before the slide, so that no further step can start. The loop runs over
    /// a copy because Release removes from the list. Amounts withheld in the toolbar are not
    /// handled here; the buttons clear theirs in Init.
    /// </summary>
    public void Exit()
    {
        _replay.Stop();
        Tween.KillAll(_rows);
        _withheldHits.ToList().ForEach(Release);
    }

    public Vector2 GridToWorldPosition(GridPosition position) => ToWorld(new(ToLocal(position), 0)).AsVector2();

    /// <summary>The result may lie outside the grid.</summary>
    public GridPosition WorldToGridPosition(Vector2 point)
    {
        var local = ToLocal(new Vector3(point, 0));
        // Floor rather than a plain cast, which rounds towards zero: a point 14 units left of the
        // board gives -0.1, hence column -1, where a cast would report column 0.
        return new((int)MathF.Floor((Height / 2 - local.Y) / Pitch), (int)MathF.Floor((local.X + Width / 2) / Pitch));
    }

    public void ClearAim() => _cells.ForEach(static cell => cell.OnEffectorExit());

    public void Play(MineMove move)
    {
        // The rules have paid for the whole move by now, so each payment is withheld before the
        // replay starts. Otherwise the counters would rise ahead of the bricks.
        foreach (var hit in move.Steps.SelectMany(static step => step).Where(static hit => hit.Paid > 0))
        {
            Withhold(hit);
        }

        _replay = Run(Replay(move));
    }

    /// <summary>
    /// The centre of a cell relative to the board's centre, with Y pointing up. Row 0, column 0
    /// lies 70 units in from the top left corner.
    /// </summary>
    private static Vector2 ToLocal(GridPosition position) => new((position.Column + 0.5f) * Pitch - Width / 2, Height / 2 - (position.Row + 0.5f) * Pitch);

    private IEnumerator<Wait> Replay(MineMove move)
    {
        yield return Wait.For(ShowTool(move));
        foreach (var step in move.Steps)
        {
            step.ForEach(hit => PlayHit(hit, move.Tool));
            // A booster's steps follow each other at 0.1 seconds; a pickaxe's hits are played
            // without a pause.
            if (move.Tool.IsBooster)
            {
                yield return Wait.Seconds(StepSeconds);
            }
        }

        foreach (var position in MineGrid.GetAllCells())
        {
            // The delay grows with the distance from the target in cells: three columns away it is
            // 420 / 140 * 0.05 = 0.15 seconds.
            this[position].SpreadLight(Vector2.Distance(ToLocal(position), ToLocal(move.Target)) / Pitch * LightDelayPerCell);
        }

        if (move.NewRows.Count > 0)
        {
            yield return Wait.For(StartVisualScroll(move.NewRows));
        }
    }

    /// <summary>Ends when the tool hits its first brick.</summary>
    private IEnumerator<Wait> ShowTool(MineMove move)
    {
        if (move.Tool == MineCellEffector.DynamiteEffector)
        {
            _effects.LightFuse(GridToWorldPosition(move.Target));
            // Only dynamite makes the replay wait here. The other tools return at once, so their
            // animation runs alongside the hits.
            yield return Wait.Seconds(MineEffects.FuseSeconds);
            _effects.PlayToolSound("mine_blast");
            Shake(30, 0.5f);
        }
        else if (move.Tool == MineCellEffector.DrillEffector)
        {
            // The first step is hit without delay, so the drill has one interval fewer than it has
            // steps: five steps take 0.4 seconds. The move must have at least one step, and its
            // first and last steps at least one hit.
            _effects.RunDrill(GridToWorldPosition(move.Steps[0][0].Position), GridToWorldPosition(move.Steps[^1][0].Position), (move.Steps.Count - 1) * StepSeconds);
            Shake(10, move.Steps.Count * StepSeconds);
        }
        else
        {
            _effects.SwingPickaxe(GridToWorldPosition(move.Target));
            Shake(7, 0.18f);
        }
    }

    private void PlayHit(MineHit hit, MineCellEffector tool)
    {
        var cell = this[hit.Position];
        var point = GridToWorldPosition(hit.Position);
        cell.UpdateView();
        // A brick outside the visible rows gets no debris or sound, but its view is still
        // refreshed and its reward still collected.
        if (hit.Position.IsVisible)
        {
            // A chest counts as an ordinary hit even under a booster, so it shows no explosion.
            _effects.PlayHit(hit, point, tool.IsBooster && cell.Cell.CellConfig!.CellType != CellType.ChestReward);
        }

        if (hit.IsBroken)
        {
            TryCollectBrickRewardViaParticle(hit, point);
        }
        else
        {
            cell.Shake();
        }
    }

    /// <summary>Keeps a brick's reward out of its counter until the brick breaks on screen.</summary>
    private void Withhold(MineHit hit)
    {
        // Currencies that have a tool button are withheld there, all others in the header.
        // TryCollectBrickRewardViaParticle makes the same choice, and the two must agree or an
        // amount would stay withheld.
        if (_toolbar.Find(hit.Currency) is { } button)
        {
            button.Withhold((int)hit.Paid);
        }
        else
        {
            _withheldHits.Add(hit);
            RefreshWithheldAmount(hit.Currency);
        }
    }

    private void Release(MineHit hit)
    {
        _withheldHits.Remove(hit);
        RefreshWithheldAmount(hit.Currency);
    }

    /// <summary>
    /// Sums the list afresh instead of adjusting a total. With hits of 30 and 20 in one currency
    /// the header withholds 50, and 20 once the first is released.
    /// </summary>
    private void RefreshWithheldAmount(CurrencyType currency) =>
        UIManager.Instance.CurrencyUIController.SetWithheldAmount(currency, _withheldHits.Where(hit => hit.Currency == currency).Sum(static hit => hit.Paid));

    private void TryCollectBrickRewardViaParticle(MineHit hit, Vector2 point)
    {
        if (hit.Paid <= 0)
        {
            return;
        }

        if (_toolbar.Find(hit.Currency) is { } button)
        {
            _effects.CollectViaParticle(button, (int)hit.Paid, point);
        }
        else
        {
            // Released before the header's own collect effect starts, so the header no longer
            // holds this hit back.
            Release(hit);
            UIManager.Instance.CurrencyUIController.CollectViaParticle(hit.Currency, hit.Brick!.RewardAmount, new(point, 0));
        }
    }

    private IEnumerator<Wait> StartVisualScroll(List<MineCellData[]> newRows)
    {
        foreach (var newRow in newRows)
        {
            _effects.PlayToolSound("mine_slide");
            Shake(Pitch / 10, ShiftSeconds, vibrato: 10);
            OnShiftStarted?.Invoke();
            LastScrollTime = Time.Real;
            // The next row waits for this slide, because recycling views halfway would make the
            // board jump.
            yield return Wait.For(_rows.SlideTo(new(0, Pitch), ShiftSeconds).Ease(Ease.Linear));
            LastScrollTime = Time.Real;
            RecycleTopRow(newRow);
            OnBoardScrolledVisually?.Invoke();
        }
    }

    /// <summary>Reuses the views of the row that slid out for the new bottom row.</summary>
    private void RecycleTopRow(MineCellData[] newRow)
    {
        foreach (var cell in newRow)
        {
            // Each new cell takes the view at the front and puts it at the back. After a full row
            // the list is in order again, provided that newRow has as many cells as the grid has
            // columns.
            var view = _cells[0];
            _cells.RemoveAt(0);
            _cells.Add(view);
            // _topRowIndex still names the row that slid out, so adding the number of rows gives
            // the new bottom row. Raising it before this loop would number the row one too deep.
            view.OnCellAssign(cell, _topRowIndex + MineGrid.Rows);
        }

        _topRowIndex++;
        PlaceCells();
    }

    private void PlaceCells()
    {
        // After a slide the container drops back by one pitch while each remaining view moves up a
        // row, so nothing appears to move.
        _rows.Position = Vector2.Zero;
        foreach (var position in MineGrid.GetAllCells())
        {
            this[position].Position = ToLocal(position);
        }
    }

    private void Shake(float strength, float seconds, int vibrato = 30)
    {
        // Completing the old shake puts the element back at rest. A shake cut off midway would
        // leave its offset behind for the next.
        Tween.KillAll(_shaker, complete: true);
        _shaker.Shake(TransformChannel.Position, strength, seconds, vibrato);
    }
}
