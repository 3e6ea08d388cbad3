using System.Runtime.InteropServices;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>
    /// A button with a price in one or more currencies. It follows the balances, looks disabled while the price is too high,
    /// and charges nothing itself.
    /// </summary>
    public class CostButton : Button
    {
        private static readonly Color _missingColor = Color.FromHex("#FF9C94");

        private readonly List<(CurrencyType Currency, float Amount)> _cost = [];

        public CostButton(UIColor color, string caption = "", float size = 56)
            : base(color, size: size)
        {
            Caption = caption;
            Clicked += HandleClick;
        }

        /// <summary>Called by a tap while the price is affordable.</summary>
        public Action? Confirmed { get; init; }

        /// <summary>Called with the first missing currency by a tap while the price is too high. Without it, the shop offers the missing diamonds.</summary>
        public Action<CurrencyType>? Refused { get; init; }

        /// <summary>True to write also how much the player has, as for keys and eggs: "3/10". Set it before the price.</summary>
        public bool ShowsBalance { get; set; }

        /// <summary>False to ignore taps without looking disabled, as during an animation.</summary>
        public bool IsAvailable { get; set; } = true;

        public bool IsAffordable => _cost.TrueForAll(CanPay);

        public void SetCost(CurrencyType currency, float amount) => SetCost((currency, amount));

        public void SetCost(params ReadOnlySpan<(CurrencyType Currency, float Amount)> cost)
        {
            if (!CollectionsMarshal.AsSpan(_cost).SequenceEqual(cost))
            {
                _cost.Clear();
                _cost.AddRange(cost);
            }

            Interactable = true;
            Refresh();
        }

        /// <summary>Disables the button until the next <c>SetCost</c>, as at the maximum level.</summary>
        public void ShowUnavailable(string text = "MAX")
        {
            _cost.Clear();
            Text = text;
            Interactable = false;
        }

        protected override void OnCreated()
        {
            base.OnCreated();
            CurrencyManager.OnBalanceChanged += BalanceChanged;
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            if (_cost.Count > 0)
            {
                Refresh();
            }
        }

        protected override void OnDestroyed()
        {
            CurrencyManager.OnBalanceChanged -= BalanceChanged;
            base.OnDestroyed();
        }

        private static bool CanPay((CurrencyType Currency, float Amount) price) => price.Currency.CanPay(price.Amount);

        private string Format((CurrencyType Currency, float Amount) price)
        {
            string amount = ShowsBalance ? BalanceFormatter.FormatFraction(price.Currency.Balance(), price.Amount) : BalanceFormatter.FormatCurrency(price.Amount);
            return RecurringText.Of($"{(CanPay(price) ? amount : amount.Color(_missingColor))} {price.Currency.InlineIcon()}");
        }

        private void BalanceChanged(CurrencyType currency)
        {
            if (ActiveInScene && _cost.Count > 0)
            {
                Refresh();
            }
        }

        private void Refresh()
        {
            string text = "";
            foreach (var price in _cost)
            {
                text = text.Length == 0 ? Format(price) : RecurringText.Of($"{text}  {Format(price)}");
            }

            Text = text;
            LooksDisabled = !IsAffordable;
        }

        private void HandleClick()
        {
            if (!IsAvailable)
            {
                return;
            }

            if (IsAffordable)
            {
                Confirmed?.Invoke();
            }
            else if (Refused != null)
            {
                Refused(_cost.Find(static price => !CanPay(price)).Currency);
            }
            else
            {
                UIManager.Instance.ReportMissingDiamonds(_cost.Find(static price => price.Currency == CurrencyType.Diamond).Amount);
            }
        }
    }
}
