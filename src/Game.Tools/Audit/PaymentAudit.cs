using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Screens;

namespace Game.Tools;

/// <summary>
/// Shows that no kill can separate a payment from its goods: they must arrive in the frame of the payment, and a save
/// within that frame must hold both or neither.
/// </summary>
public sealed class PaymentAudit
{
    private readonly List<CurrencyType> _payments = [];
    private readonly List<Dictionary<string, double>> _saves = [];
    private bool _hasEarnedEnergy;

    /// <summary>Runs until the game ends, and throws at the first violation.</summary>
    public IEnumerator<Wait> Watch()
    {
        yield return Wait.Until(AutoPlayer.IsAtHome);
        var ledger = new Ledger(DataManager.Instance.VaskDB);
        EventBusManager.Listen<CurrencyEventContext>(OnCurrencyChanged);
        EnergyController.EnergyEarned += (_, _) => _hasEarnedEnergy = true;
        DataManager.Saving += _ => _saves.Add(ledger.Read());
        for (var before = ledger.Read(); ;)
        {
            yield return Wait.Frame;
            var after = ledger.Read();
            _payments.ForEach(currency => Check(currency.ToString(), before, after));
            _payments.Clear();
            _saves.Clear();
            _hasEarnedEnergy = false;
            before = after;
        }
    }

    private void OnCurrencyChanged(CurrencyEventContext context)
    {
        // A revival is bought and used up within its run.
        bool isRevival = Scenes.Find<RevivePopup>() != null;
        if (context is { CurrencyAction: CurrencyAction.Decrease, CurrencyOperationData.Value: > 0 } && !isRevival)
        {
            _payments.Add(context.CurrencyOperationData.CurrencyType);
        }
    }

    private void Check(string currency, Dictionary<string, double> before, Dictionary<string, double> after)
    {
        if (after[currency] < before[currency] && Received(before, after).Count == 0)
        {
            throw new InvalidOperationException($"{before[currency] - after[currency]} {currency} was paid and nothing was received.");
        }

        foreach (var save in _saves.Where(save => save[currency] < before[currency]))
        {
            if (Received(save, after) is { Count: > 0 } missing)
            {
                throw new InvalidOperationException($"A save holds a payment of {currency} but lacks {string.Join(", ", missing)}.");
            }
        }
    }

    /// <summary>Energy and pickaxes regenerate in any frame, also in that of a payment. Of pickaxes, more are bought.</summary>
    private List<string> Received(Dictionary<string, double> from, Dictionary<string, double> to) => Ledger.Gains(from, to)
        .FindAll(name => to[name] - from[name] > name switch
        {
            "energy" => _hasEarnedEnergy ? 0 : EnergyManager.Instance.EnergyController.EnergyIncrementAmount,
            nameof(CurrencyType.Pickaxe) => 1,
            _ => 0,
        });
}
