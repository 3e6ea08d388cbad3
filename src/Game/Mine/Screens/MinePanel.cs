using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The mine's screen: header, board and tools.</summary>
[UIScreen(ScreenLayer.Modes, State.MineGameplay)]
public sealed class MinePanel : StateUIElement
{
    internal const float HeaderHeight = 272;
    private const float FooterHeight = MineCellEffectorVisualsController.Height + 56;
    private const float MeterHeight = 140;
    private const float MaxZoom = 1.16f;

    private readonly MineBoardBackgroundMover _background = new();
    private readonly MineEffects _effects = new();
    private readonly Kit.Ribbon _meter = new(UIColor.Blue, "", 64) { Anchor = Anchor.Top, Size = new(440, 112), AllCaps = false };
    private readonly Kit.NotificationDot _shopIndicator = new();
    private readonly Stack<Camera> _pausedCameras = [];
    private readonly Element _stage;
    private float _fittedHeight;

    public MinePanel()
    {
        Anchor = Anchor.Fill;
        BoardView = new(_effects, Toolbar) { OnShiftStarted = _background.MoveBackgroundUp, OnBoardScrolledVisually = OnBoardVisuallyScrolled };
        InputController = new(BoardView, Toolbar);
        BoardView.Position = new(0, -MeterHeight / 2);
        _stage = new()
        {
            Size = new(MineBoardView.Width, MineBoardView.Height + MeterHeight),
            Position = new(0, (FooterHeight - HeaderHeight) / 2),
            Children = [BoardView, _meter],
        };
        var header = new Kit.Page { Anchor = Anchor.FillTop, Size = new(0, HeaderHeight), ClipsChildren = true };
        header.Add(new Image { Anchor = Anchor.FillBottom, Size = new(0, 7), Color = Kit.Outline });
        header.Add(BackButton = new Kit.IconButton("back") { OnClick = OnBackButtonClicked }.CenterAt(82, 196));
        header.Add(FeatureInfoButton = new Kit.IconButton("help") { OnClick = OpenMineFeatureInfoDialog }.CenterAt(202, 196));
        MineShopButton = new Kit.Button(UIColor.Orange, "<sprite name=\"shop\"> SHOP", 38) { OnClick = OpenMineShop, Children = { _shopIndicator } };
        header.Add(MineShopButton.At(480, 142, 220, 108));
        header.Add(MineFundButton = new MineFundButton { OnClick = OpenMineFundDialog }.At(716, 142, 340, 108));
        Children = [_background, _stage, header, HeaderLabel, Toolbar, _effects];
    }

    public HeaderLabel HeaderLabel { get; } = new();

    public MineBoardView BoardView { get; }

    public MineCellEffectorVisualsController Toolbar { get; } = new();

    public MineInputController InputController { get; }

    public Button BackButton { get; }

    public Button FeatureInfoButton { get; }

    public Button MineShopButton { get; }

    public MineFundButton MineFundButton { get; }

    /// <summary>The depth on the meter, which follows the rows as they slide.</summary>
    public int DisplayedDepth { get; private set; }

    public bool HasFreePickaxes => AdManager.Instance.RewardedService.CanRwClaimableForFree(MineSystemConfiguration.Current.FreePickaxeRWAdSource);

    private static MineManager Mine => MineManager.Instance;

    public static void OpenOutOfPickaxeOfferDialog() => UIManager.Instance.GetDialog<OutOfPickaxeOfferDialog>().Init();

    public override void Init()
    {
        Active = true;
        while (Camera.Main is { } camera)
        {
            camera.Active = false; // the mine covers the road, which need not be drawn
            _pausedCameras.Push(camera);
        }

        HeaderLabel.Init("", [CurrencyType.Diamond], [CurrencyType.TalentTicket2, CurrencyType.TalentTicket1]);
        BoardView.Init();
        Toolbar.Init();
        InputController.Init();
        DisplayedDepth = MineManager.GetMineMeter();
        RefreshView();
    }

    public override void Exit()
    {
        Mine.ExitMineEnvironment();
        BoardView.Exit();
        _effects.Clear();
        HeaderLabel.Exit();
        Toolbar.Exit();
        Active = false;
        while (_pausedCameras.TryPop(out var camera))
        {
            camera.Active = true;
        }
    }

    /// <summary>A taller window shows a larger board.</summary>
    protected override void LateUpdate()
    {
        if (_fittedHeight != ActualSize.Y)
        {
            _fittedHeight = ActualSize.Y;
            float zoom = MathF.Min(MaxZoom, (_fittedHeight - HeaderHeight - FooterHeight - 16) / _stage.Size.Y);
            _stage.LocalScale = new(zoom);
            _background.Zoom = zoom;
        }
    }

    private static void Open<T>(Action? exited = null)
        where T : DialogBase, new()
    {
        var dialog = UIManager.Instance.GetDialog<T>();
        dialog.OnExit -= exited; // it may have been opened before
        dialog.OnExit += exited;
        dialog.Init();
    }

    private static void OpenMineFeatureInfoDialog() => Open<MineFeatureInfoDialog>();

    private void RefreshView()
    {
        _meter.Text = $"{DisplayedDepth}m";
        MineFundButton.UpdateView(DisplayedDepth);
        RefreshMineShopButtonView();
    }

    private void RefreshMineShopButtonView() => _shopIndicator.Active = HasFreePickaxes;

    private void OnBoardVisuallyScrolled()
    {
        DisplayedDepth++;
        Mine.MineFundController.CheckActivateFundAndFundSteps();
        DataManager.Instance.Save();
        RefreshView();
        Tween.KillAll(_meter, complete: true);
        _meter.Punch(TransformChannel.Scale, new(0.08f), 0.2f);
    }

    private void OpenMineFundDialog()
    {
        Open<MineFundDialog>(RefreshView);
        Mine.MineFundController.ReportClick();
    }

    private void OpenMineShop()
    {
        Open<MineShopDialog>(RefreshMineShopButtonView);
        OmbreluxLogger.Current.MineShopClicked();
    }

    /// <summary>Does nothing while a move is replayed.</summary>
    private void OnBackButtonClicked()
    {
        if (BoardView.IsBoardAnimationPlaying)
        {
            return;
        }

        UIManager.Instance.EnterMenuState();
        var save = MineManager.SaveData;
        var tools = Mine.MineCellEffectorsController;
        OmbreluxLogger.Current.MineBackButtonTapped(
            $"{save.TotalPickaxeSpentCount}",
            $"{save.TotalDrillSpentCount}",
            $"{save.TotalDynamiteSpentCount}",
            tools.GetSpentAmountInSession(CurrencyType.Pickaxe),
            tools.GetSpentAmountInSession(CurrencyType.Drill),
            tools.GetSpentAmountInSession(CurrencyType.Dynamite));
    }
}
