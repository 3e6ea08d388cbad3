using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>
    /// A button with a price in one or more currencies. It follows the balances, looks disabled while the price is too high,
    /// and explains a refused tap; missing diamonds lead to the shop. It charges nothing itself.
    /// </summary>
    public class CostButton : Button
    {
        private static readonly Color _missingColor = Color.FromHex("#FF9C94");

        private readonly List<Currency> _watched = [];
        private (CurrencyType Currency, float Amount)[] _cost = [];

        public CostButton(UIColor color, string caption = "", float size = 56)
            : base(color, size: size)
        {
            Caption = caption;
            Clicked += HandleClick;
        }

        /// <summary>Called by a tap while the price is affordable.</summary>
        public Action? Confirmed { get; init; }

        /// <summary>Replaces the standard answer to a tap while the price is too high; receives the first missing currency.</summary>
        public Action<CurrencyType>? Refused { get; init; }

        /// <summary>True to write the price as owned and needed ("3/10"), as for keys and eggs. Set it before the price.</summary>
        public bool ShowsBalance { get; set; }

        /// <summary>False to ignore taps without looking disabled, as during an animation.</summary>
        public bool IsAvailable { get; set; } = true;

        public bool IsAffordable => Array.TrueForAll(_cost, CanPay);

        public void SetCost(CurrencyType currency, float amount) => SetCost((currency, amount));

        public void SetCost(params (CurrencyType Currency, float Amount)[] cost)
        {
            _cost = cost;
            Interactable = true;
            Watch(ActiveInScene);
            Refresh();
        }

        /// <summary>Disables the button until the next <c>SetCost</c>, as at the maximum level.</summary>
        public void ShowUnavailable(string text = "MAX")
        {
            Watch(false);
            _cost = [];
            Text = text;
            Interactable = false;
        }

        /// <summary>The standard answer to a tap while the price is too high.</summary>
        public void ShowMissing(CurrencyType currency)
        {
            if (currency == CurrencyType.Diamond)
            {
                UIManager.Instance.ReportMissingDiamonds(Array.Find(_cost, static price => price.Currency == CurrencyType.Diamond).Amount);
                return;
            }

            UIManager.Instance.NotificationBoxController.DisplayMissing(currency, this);
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            if (_cost.Length > 0)
            {
                Watch(true);
                Refresh();
            }
        }

        protected override void OnDisabled()
        {
            Watch(false);
            base.OnDisabled();
        }

        private static bool CanPay((CurrencyType Currency, float Amount) price) => price.Currency.CanPay(price.Amount);

        private string Format((CurrencyType Currency, float Amount) price)
        {
            string amount = ShowsBalance ? BalanceFormatter.FormatFraction(price.Currency.Balance(), price.Amount) : BalanceFormatter.FormatCurrency(price.Amount);
            return $"{price.Currency.InlineIcon()} {(CanPay(price) ? amount : amount.Color(_missingColor))}";
        }

        private void Watch(bool isOn)
        {
            _watched.ForEach(currency => currency.OnCurrencyChanged -= Refresh);
            _watched.Clear();
            if (isOn)
            {
                _watched.AddRange(_cost.Select(static price => CurrencyManager.Instance.Currencies[price.Currency]));
                _watched.ForEach(currency => currency.OnCurrencyChanged += Refresh);
            }
        }

        private void Refresh(float change = 0)
        {
            Text = string.Join("  ", _cost.Select(Format));
            LooksDisabled = !IsAffordable;
        }

        private void HandleClick()
        {
            if (!IsAvailable)
            {
                return;
            }

            Haptics.Tap();
            if (IsAffordable)
            {
                Confirmed?.Invoke();
            }
            else
            {
                (Refused ?? ShowMissing)(Array.Find(_cost, static price => !CanPay(price)).Currency);
            }
        }
    }
}
