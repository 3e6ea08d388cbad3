using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Animates earned currency flying to its label. Purely visual: the caller credits the amount first.</summary>
public sealed class CurrencyUIController
{
    public const int Maximum3DParticleCountPerThrow = 5;
    private const float HidingLabelStep = 90;

    private readonly List<CurrencyLabelsContainer> _activeCurrencyLabelsContainers = [];
    private readonly Dictionary<CurrencyType, CurrencyAnimationLabel> _currencyAnimationLabels = [];
    private readonly Dictionary<CurrencyType, HidingCurrencyAnimationLabel> _hidingCurrencyAnimationLabels = [];
    private readonly Dictionary<CurrencyType, float> _withheldAmounts = [];

    /// <summary>True while particles fly to a visible label. Screens wait for this before they close.</summary>
    public bool IsAnyCurrencyAnimationLabelsActive
    {
        get
        {
            foreach (var label in _currencyAnimationLabels.Values)
            {
                if (label.IsActive)
                {
                    return true;
                }
            }

            return false;
        }
    }

    public void Setup() => CurrencyManager.Instance.OnCurrencyCollected += collected => CollectViaParticle(collected);

    public float GetWithheldAmount(CurrencyType currencyType) => _withheldAmounts.GetValueOrDefault(currencyType);

    /// <summary>Keeps an amount that is credited, but whose fly-in starts later, out of the currency's labels. Set it back to 0 afterwards.</summary>
    public void SetWithheldAmount(CurrencyType currencyType, float amount)
    {
        _withheldAmounts[currencyType] = amount;
        _activeCurrencyLabelsContainers.ForEach(container => container.GetLabel(currencyType)?.RefreshValue());
        _currencyAnimationLabels.GetValueOrDefault(currencyType)?.RefreshValue();
    }

    public void CollectViaParticle(
        CurrencyType currencyType, float amount, Vector3 sourcePosition,
        CurrencyParticleType particleType = CurrencyParticleType.UIPosition, float delay = 0, Action? onComplete = null) =>
        CollectViaParticle(new(currencyType, amount, sourcePosition, particleType, delay), onComplete);

    /// <summary>Flies particles to the currency's most recently shown label; if there is none, a temporary label slides in on the right.</summary>
    public void CollectViaParticle(CollectedCurrency collected, Action? onComplete = null)
    {
        var currencyType = collected.CurrencyType;
        if (collected.Amount <= 0)
        {
            onComplete?.Invoke();
            return;
        }

        if (GetActiveLabel(currencyType, out var container) is { } label)
        {
            if (!container!.IsParticlesDisabled)
            {
                var position = label.ToWorld(new(label.Rectangle.Center, 0));
                GetAnimationLabel(_currencyAnimationLabels, currencyType, container.IsRightSide).Init(collected, position, onComplete, label.View);
                return;
            }
        }
        else if (_activeCurrencyLabelsContainers.FindLast(static other => other is { IsRightSide: true, IsActive: true }) is { IsParticlesDisabled: false } right)
        {
            GetAnimationLabel(_hidingCurrencyAnimationLabels, currencyType, isRightSide: true)
                .Init(collected, GetFreeHidingPosition(right, currencyType), onComplete);
            return;
        }

        onComplete?.Invoke();
    }

    /// <summary>Credits an amount and plays its fly-in, for debugging.</summary>
    public void EarnViaParticleDebug(
        CurrencyType currencyType, float amount, Vector3 sourcePosition, CurrencyParticleType particleType, float delay, Action? onComplete)
    {
        currencyType.Receive(amount);
        CollectViaParticle(currencyType, amount, sourcePosition, particleType, delay, onComplete);
    }

    public void RegisterCurrencyLabelsContainer(CurrencyLabelsContainer container)
    {
        if (!_activeCurrencyLabelsContainers.Contains(container))
        {
            _activeCurrencyLabelsContainers.Add(container);
        }
    }

    public void UnregisterCurrencyLabelsContainer(CurrencyLabelsContainer container) => _activeCurrencyLabelsContainers.Remove(container);

    /// <summary>Finds the container that handles a currency, and its label; the container may have no label for it.</summary>
    public CurrencyLabel? GetActiveLabel(CurrencyType currencyType, out CurrencyLabelsContainer? container)
    {
        for (int i = _activeCurrencyLabelsContainers.Count - 1; i >= 0; i--)
        {
            container = _activeCurrencyLabelsContainers[i];
            if (container.IsActive && container.HasCurrencyType(currencyType))
            {
                return container.GetLabel(currencyType) is { IsActive: true } label ? label : null;
            }
        }

        container = null;
        return null;
    }

    /// <summary>The position below the container's labels, at the edge of the screen.</summary>
    public static Vector3 GetPositionForHidingAnimationLabel(CurrencyLabelsContainer container)
    {
        var grid = (GridLayout)container.Layout!;
        var shown = container.Children.Where(static child => child.Active);
        var last = grid.Rows == 1 ? shown.FirstOrDefault() : shown.LastOrDefault();
        return last == null
            ? container.GetGridLayoutFirstElementWorldPosition()
            : last.WorldPosition - new Vector3(0, grid.Cell.Y + grid.Spacing.Y, 0);
    }

    /// <summary>Temporary labels of several currencies stand below one another.</summary>
    private Vector3 GetFreeHidingPosition(CurrencyLabelsContainer container, CurrencyType currencyType)
    {
        var position = GetPositionForHidingAnimationLabel(container);
        foreach (var (currency, label) in _hidingCurrencyAnimationLabels)
        {
            if (currency != currencyType && label.IsActive)
            {
                position.Y = MathF.Min(position.Y, label.WorldPosition.Y - HidingLabelStep);
            }
        }

        return position;
    }

    private static T GetAnimationLabel<T>(Dictionary<CurrencyType, T> labels, CurrencyType currencyType, bool isRightSide)
        where T : CurrencyAnimationLabel, new()
    {
        if (!labels.TryGetValue(currencyType, out var label))
        {
            labels[currencyType] = label = UIManager.Instance.CurrencyAnimationLabelsParent.Add(new T());
            label.Setup(currencyType, isRightSide);
        }

        return label;
    }
}
