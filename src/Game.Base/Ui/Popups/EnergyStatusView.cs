using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>The energy that is left and the time until the next point; follows both while it is shown.</summary>
public sealed class EnergyStatusView : Kit.Panel
{
    private const int FullJar = 3;

    private readonly Kit.Text _amountText, _nextText, _counterText;
    private readonly Kit.Icon _jar;

    public EnergyStatusView()
        : base("inset")
    {
        ClipsChildren = true;
        Children =
        [
            new Kit.Rays(420, 0.8f).CenterAt(200, 165),
            _jar = new Kit.Icon("jar_0", 270).CenterAt(200, 160),
            _amountText = new Kit.Text(size: 92) { Color = Kit.Gold }.CenterAt(560, 80, 400, 120),
            _nextText = new Kit.Paragraph("Next energy in").CenterAt(560, 166, 400, 46),
            _counterText = new Kit.Text(size: 66) { TabularDigits = true }.CenterAt(560, 220, 400, 86),
            new Kit.Paragraph("Each run costs 1").CenterAt(560, 286, 400, 46),
        ];
    }

    public string AmountText => _amountText.Text;

    private EnergyController Energy { get; } = EnergyManager.Instance.EnergyController;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Energy.OnEnergyChanged += ShowEnergy;
        Energy.OnCounterChange += ShowCounter;
        ShowEnergy(Energy.GetCurrentEnergy());
    }

    protected override void OnDisabled()
    {
        Energy.OnEnergyChanged -= ShowEnergy;
        Energy.OnCounterChange -= ShowCounter;
        base.OnDisabled();
    }

    private void ShowEnergy(int energy) => ShowCounter(Energy.GetCounterStringToNextEnergy());

    /// <summary>Called every second. Rewards raise the energy without an event, because they still have to fly to their label.</summary>
    /// <param name="counter">A time, or a word when energy is full.</param>
    private void ShowCounter(ReadOnlySpan<char> counter)
    {
        _amountText.Write($"{Energy.GetCurrentEnergy()}/{Energy.MaxEnergy}");
        _jar.SetSprite(Assets.Get<Sprite>(RecurringText.Of($"jar_{GetJarFilling()}")));
        _counterText.Write($"{counter}");
        _nextText.Active = counter.Contains(':');
    }

    /// <summary>Only an empty jar looks empty, and only a full one full.</summary>
    private int GetJarFilling()
    {
        int energy = Energy.GetCurrentEnergy(), capacity = Energy.MaxEnergy;
        return energy <= 0 ? 0 : energy >= capacity ? FullJar : 1 + 2 * energy / (capacity + 1);
    }
}
