/*
 * Lays out currency labels in a grid at one corner of the screen and tells CurrencyUIController
 * when they are showing. Setup fills the container and leaves it hidden; Init then shows and
 * registers it, and Exit hides and unregisters it, while its set of currencies survives for the
 * next Init. To find where earned currency should fly, the controller searches its registered
 * containers from the newest back, asking HasCurrencyType and then GetLabel.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A screen's currency labels, in one corner. Earned currency flies to the most recently shown container.</summary>
public class CurrencyLabelsContainer : Element
{
    private const float VerticalOffset = 45;

    private readonly GridCorner _currencyLabelAlignment;
    /// <summary>
    /// Keeps a label after its currency is removed, so that adding the currency again reuses it
    /// instead of creating a second element.
    /// </summary>
    private readonly Dictionary<CurrencyType, CurrencyLabel> _currencyLabels = [];
    private readonly Dictionary<CurrencyType, CurrencyLabel> _activeCurrencyLabels = [];

    /// <param name="inOneRow">True for a row, false for a column.</param>
    /// <param name="horizontalOffset">Margin to the side of the screen.</param>
    public CurrencyLabelsContainer(GridCorner alignment = GridCorner.UpperRight, bool inOneRow = false, float horizontalOffset = 40, float labelWidth = 230)
    {
        _currencyLabelAlignment = alignment;
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        // Padding is ordered left, top, right, bottom: UpperRight with the default offset gives
        // (0, 45, 40, 0), so only the two edges that meet at the corner get a margin.
        var (corner, padding) = alignment switch
        {
            GridCorner.UpperLeft => (Anchor.TopLeft, new Vector4(horizontalOffset, VerticalOffset, 0, 0)),
            GridCorner.UpperRight => (Anchor.TopRight, new Vector4(0, VerticalOffset, horizontalOffset, 0)),
            GridCorner.LowerLeft => (Anchor.BottomLeft, new Vector4(horizontalOffset, 0, 0, VerticalOffset)),
            GridCorner.LowerRight => (Anchor.BottomRight, new Vector4(0, 0, horizontalOffset, VerticalOffset)),
            _ => throw new ArgumentOutOfRangeException(nameof(alignment), alignment, null),
        };
        Layout = new GridLayout
        {
            Cell = new(labelWidth, 72),
            Spacing = new(10, 18),
            Padding = padding,
            Start = corner,
            Align = corner,
            Columns = inOneRow ? 0 : 1,
            Rows = inOneRow ? 1 : 0,
        };
    }

    public bool IsActive { get; protected set; }

    public int Count => _activeCurrencyLabels.Count;

    public bool IsRightSide => _currencyLabelAlignment is GridCorner.UpperRight or GridCorner.LowerRight;

    /// <summary>True to skip fly-ins that would target this container.</summary>
    public bool IsParticlesDisabled { get; set; }

    public float LabelWidth
    {
        get => Grid.Cell.X;
        set => Grid.Cell = Grid.Cell with { X = value };
    }

    private GridLayout Grid => (GridLayout)Layout!;

    private static CurrencyUIController Service => UIManager.Instance.CurrencyUIController;

    /// <summary>
    /// The controller stops at the newest active container that answers true, even if GetLabel then
    /// returns null, so an override can claim a currency without showing it.
    /// </summary>
    public virtual bool HasCurrencyType(CurrencyType currencyType) => _activeCurrencyLabels.ContainsKey(currencyType);

    public CurrencyLabel? GetLabel(CurrencyType currencyType) => _activeCurrencyLabels.GetValueOrDefault(currencyType);

    public virtual void Setup(params ReadOnlySpan<CurrencyType> currenciesToDisplay)
    {
        foreach (var currency in currenciesToDisplay)
        {
            AddCurrencyType(currency);
        }

        Active = false;
    }

    public virtual void Init()
    {
        Active = IsActive = true;
        foreach (var label in _activeCurrencyLabels.Values)
        {
            label.Init();
        }

        // A container that is already registered keeps its place in the controller's list; it
        // takes Exit and then Init to make it the newest again.
        Service.RegisterCurrencyLabelsContainer(this);
    }

    public virtual void Exit()
    {
        Active = IsActive = false;
        foreach (var label in _activeCurrencyLabels.Values)
        {
            label.Exit();
        }

        Service.UnregisterCurrencyLabelsContainer(this);
    }

    public virtual void AddCurrencyType(CurrencyType currencyType)
    {
        if (!_currencyLabels.TryGetValue(currencyType, out var label))
        {
            _currencyLabels[currencyType] = label = Add(new CurrencyLabel());
            label.Setup(currencyType, IsRightSide, formatter: null);
        }

        label.Init();
        // Fails for a currency that is already shown, whose label then keeps its place. Adding
        // Coin and Diamond, then removing and re-adding Coin, gives the order Diamond, Coin.
        if (_activeCurrencyLabels.TryAdd(currencyType, label))
        {
            label.SiblingIndex = int.MaxValue; // a reused label takes its place in the new order
        }
    }

    public virtual void RemoveCurrencyType(CurrencyType currencyType)
    {
        if (_activeCurrencyLabels.Remove(currencyType, out var label))
        {
            label.Exit();
        }
    }

    public void Clear()
    {
        // Dictionary permits Remove during enumeration, so the keys need no copy.
        foreach (var currency in _activeCurrencyLabels.Keys)
        {
            RemoveCurrencyType(currency);
        }
    }
}
