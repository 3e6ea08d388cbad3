using System.Numerics;
using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane in a part of the end wall and says what the lane would bring this crowd. When the player begins to
/// choose, the signs grow and spread out to be read from afar; the nearer the blocks, the closer they move to their lanes. The sign of the lane
/// ahead of the crowd is the largest and has a frame; the others vanish when the crowd can no longer change to them. When its block breaks, it
/// moves on to the next, or it would hide that one's number. It makes way for the signs of the next part if the crowd will get there.
/// </summary>
public sealed class LaneSign : RoadSign
{
    /// <summary>From the crowd to the blocks, in metres, when the signs grow so that the player can choose.</summary>
    public const float ChoiceDistance = 50;

    private const float RefreshSeconds = 0.25f, RefreshDistance = 110, DecidedDistance = 12;
    private const float MetresPerUnit = 0.01f, BottomY = 3.5f;

    /// <summary>How far it sinks while it's grown, in metres. Otherwise the coins and diamonds at the top of the screen would hide its first line.</summary>
    private const float Sinking = 1.2f;
    private const float ChosenScale = 1.12f, OtherScale = 0.92f, ScaleSpeed = 8, MoveSpeed = 20;

    /// <summary>From the camera to the crowd, and to a sign in its natural size. In metres.</summary>
    private const float CameraDistance = 20, NaturalDistance = 24.5f;

    /// <summary>A crowd that has broken this much of the last promised layer gets the rest.</summary>
    private const float KeptShare = 0.55f;

    /// <summary>Fewer coins, as a share of the run's so far, are not worth waiting for.</summary>
    private const float MinCoinShare = 0.08f;

    private readonly LaneStrip _strip;
    private readonly WallStage _stage;
    private readonly WallForecast _forecast = new();
    private readonly LaneOffer _offer;
    private readonly ChosenFrame _chosenFrame = new();
    private readonly Hexagon _lastBlock;
    private Hexagon _block;
    private int _survivors; // that the sign has promised
    private bool _hasAppeared;
    private float _sinceRefresh = RefreshSeconds;
    private float _growth = 1, _emphasis = 1;

    /// <summary>How far the sign still is in front of the block that it moves on to, in metres.</summary>
    private float _lag;

    /// <param name="layers">How many the wall has.</param>
    public LaneSign(WallLane lane, Hexagon firstBlock, LaneStrip strip, int layers, WallStage stage)
    {
        _stage = stage;
        FirstBlock = _block = firstBlock;
        _lastBlock = stage.Layers[^1].Hexagons[stage.Layers[0].Hexagons.IndexOf(firstBlock)];
        _strip = strip;
        HasBackground = IsProminent = true;
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "tag_blue" : lane.IsGolden ? "tag_orange" : "tag_green") },
            _chosenFrame,
            _offer = new LaneOffer(lane, layers),
        ];
        Size = new(LaneOffer.Width, _offer.Height);
        LocalAngles = new(20, 0, 0);
        Alpha = stage.Previous == null ? 1 : 0;
    }

    public Hexagon FirstBlock { get; }

    /// <inheritdoc cref="WallForecast.Layers"/>
    public int Layers => _forecast.Layers;

    /// <inheritdoc cref="WallForecast.MostLayers"/>
    public int MostLayers => _forecast.MostLayers;

    /// <summary>The same, whichever lane the crowd takes here.</summary>
    public int ReachableLayers
    {
        get
        {
            int most = 0;
            foreach (var sign in _stage.Signs)
            {
                most = Math.Max(most, sign.MostLayers);
            }

            return most;
        }
    }

    /// <summary>How far the crowd would have got in the lane that leads furthest; 0 if it's this one.</summary>
    public int ForgoneLayers => MostLayers < ReachableLayers ? ReachableLayers : 0;

    /// <inheritdoc cref="WallForecast.Coins"/>
    public float Coins => _forecast.Coins;

    /// <inheritdoc cref="WallForecast.MostCoins"/>
    public float MostCoins => _forecast.MostCoins;

    public int Diamonds => _forecast.Diamonds;

    /// <summary>False if the crowd wouldn't break a layer in this part, nor get coins worth mentioning.</summary>
    public bool IsWorthTaking => Layers > _stage.Start || Coins > MinCoinShare * CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin);

    /// <summary>How many warriors the lane's last block still takes.</summary>
    public int Toll => _lastBlock.Toll;

    /// <summary>True for the lane that clearly pays the most coins.</summary>
    private bool IsRichest
    {
        get
        {
            foreach (var other in _stage.Signs)
            {
                if (other != this && Coins < (1 + LaneOffer.MinChange) * other.Coins)
                {
                    return false;
                }
            }

            return true;
        }
    }

    /// <summary>True if no other lane leads further.</summary>
    private bool IsFurthest
    {
        get
        {
            foreach (var other in _stage.Signs)
            {
                if (other.MostLayers > MostLayers)
                {
                    return false;
                }
            }

            return true;
        }
    }

    /// <summary>A warning if the run ends in this lane but may go on in another one, or if that is open before the last part; null otherwise.</summary>
    private string? Ending
    {
        get
        {
            if (_forecast.IsThrough)
            {
                return null;
            }

            bool isLastPart = _stage.Next == null;
            if (!_forecast.IsDeadEnd)
            {
                return isLastPart ? null : "Run may end";
            }

            foreach (var other in _stage.Signs)
            {
                if (other._forecast.IsThrough || (!isLastPart && !other._forecast.IsDeadEnd))
                {
                    return "Run ends";
                }
            }

            return null;
        }
    }

    protected override float End => FirstBlock.WorldPosition.Z;

    /// <summary>The block of this lane that the crowd has fallen at; the last one if it has broken all.</summary>
    /// <param name="broken">How many layers of the wall are broken in front of it.</param>
    public Hexagon FindHeld(out int broken)
    {
        var block = FirstBlock;
        for (broken = _stage.Start; block is { IsKilled: true, Behind: { } next }; broken++)
        {
            block = next;
        }

        return block;
    }

    /// <summary>Call when the crowd can no longer change its lane.</summary>
    public void Promise(PlayerManager player)
    {
        _survivors = player.GetCrowdController().GetAliveWarriorCount() - Toll;
        for (var rich = FirstBlock; rich != null; rich = rich.Behind)
        {
            rich.Prize.Multiply(_forecast.Bonus);
        }

        var block = FirstBlock;
        for (int i = _stage.Start; i < Layers && block != null; i++)
        {
            block.IsPromised = true;
            block.IsOnWayToNextEra = Layers == HexagonLevelEndController.Current?.Layers.Count;
            block = block.Behind;
        }
    }

    public void KeepPromise()
    {
        var block = FindHeld(out int broken);
        if (broken == Layers - 1 && !block.IsLast && block.BrokenShare > KeptShare)
        {
            block.Toll = 0;
            block.Hit(HitInfo.Lethal(null));
        }
    }

    /// <summary>Stray shots sometimes break less beside the lane than its sign had counted on. The player gets the coins all the same.</summary>
    public void PayMissingCoins()
    {
        var held = FindHeld(out int broken);
        float missing = Coins / WallForecast.ResultBonus - _stage.PaidCoins;
        if (missing > 0 && (broken >= Layers || held.IsKilled))
        {
            held.Prize.Advance(missing);
        }
    }

    protected override void Update()
    {
        base.Update();
        LeaveBrokenBlock();
        CountLosses();
        if (!IsPassed && LevelManager.Instance.CurrentLevel?.Player is { IsKilled: false } player && _stage.IsInReach)
        {
            float distance = End - player.WorldPosition.Z;
            if (distance is > DecidedDistance and < RefreshDistance || Layers < _stage.Start)
            {
                RefreshForecast(player);
            }

            ShowIf(_stage.IsWorthReaching);
            ShowChoice(player, distance);
            if (_stage is { Taken: not null, Next.IsInReach: true })
            {
                Pass();
            }
        }

        Place();
    }

    /// <summary>The signs of the wall's further parts are hidden until the crowd is about to get there.</summary>
    private void ShowIf(bool appears)
    {
        if (_hasAppeared != appears)
        {
            _hasAppeared = appears;
            FadeTo(appears ? 1 : 0, 0.2f);
        }
    }

    /// <summary>Whoever runs into an earlier block of the lane has paid a part of what the last one takes.</summary>
    private void CountLosses()
    {
        if (_stage.Taken == this && Toll > 0 && LevelManager.Instance.CurrentLevel?.Player is { } player)
        {
            _lastBlock.Toll = Math.Clamp(player.GetCrowdController().GetAliveWarriorCount() - _survivors, 0, Toll);
        }
    }

    private void LeaveBrokenBlock()
    {
        if (_block is { IsKilled: true, Behind: { } next })
        {
            _lag += next.WorldPosition.Z - _block.WorldPosition.Z;
            _block = next;
        }

        _lag = MathF.Max(0, _lag - MoveSpeed * Time.Delta);
    }

    /// <param name="distance">From the crowd to the wall, in metres.</param>
    private void ShowChoice(PlayerManager player, float distance)
    {
        var layer = (LevelEndLayer)FirstBlock.Parent!;
        bool isNear = distance < ChoiceDistance;
        bool isChosen = layer.FindNearest(player.WorldPosition.X) == FirstBlock;
        _strip.IsChosen = _chosenFrame.IsShown = isChosen && isNear;
        if (!isChosen && distance < DecidedDistance && _stage.Previous?.IsBroken != false && !IsWithin(layer, player.GetPlayerRunnerController().Passage))
        {
            Pass();
        }

        float step = MathF.Min(1, ScaleSpeed * Time.Delta);
        _emphasis = float.Lerp(_emphasis, !isNear ? 1 : isChosen ? ChosenScale : OtherScale, step);
        _growth = float.Lerp(_growth, isNear ? MathF.Max(1, (CameraDistance + distance) / NaturalDistance) : 1, step);
    }

    /// <summary>Grown signs keep to the middle of the screen, or a crowd at the road's edge would push one of them out of it.</summary>
    private void Place()
    {
        float scale = MetresPerUnit * _growth * _emphasis;
        var block = _block.WorldPosition;
        float middle = FirstBlock.Parent!.WorldPosition.X;
        float shift = MathF.Min(1, 2 * (_growth - 1)) * ((Camera.Main?.WorldPosition.X ?? middle) - middle);
        LocalScale = new(scale);
        WorldPosition = new(middle + shift + _growth * (block.X - middle), block.Y + BottomY - Sinking * (_growth - 1) + scale * Size.Y / 2, block.Z - _lag - 0.5f);
    }

    /// <summary>True if the crowd can still move over to the lane.</summary>
    private bool IsWithin(LevelEndLayer layer, Vector2 passage)
    {
        float x = FirstBlock.WorldPosition.X;
        return (passage.X < x && passage.Y > x) || layer.FindNearest(passage.X) == FirstBlock || layer.FindNearest(passage.Y) == FirstBlock;
    }

    private void RefreshForecast(PlayerManager player)
    {
        _sinceRefresh += Time.Delta;
        if (_sinceRefresh < RefreshSeconds)
        {
            return;
        }

        _sinceRefresh = 0;
        _forecast.Calculate(player, _stage, FirstBlock);
        _lastBlock.Toll = _forecast.Toll;
        _offer.Show(_forecast, IsRichest, IsFurthest, Ending);
    }
}
