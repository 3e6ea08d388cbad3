/*
 * The constructor builds the benefit rows once, with the multipliers that the shop and tower
 * configs hold at that time. Refresh then adapts the price button, the window height and the time
 * text to the card's state. It runs on each Init and when the card runs out; when the card becomes
 * active the dialog closes instead.
 */
using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The monthly card's benefits. It is on sale only while it isn't active.</summary>
public sealed class PetMonthlyCardDialog : DialogBase
{
    private const float Width = 860, RowHeight = 226, RowsY = 450;
    private const string TimeLeftTextPrefix = "Active for: ";

    private readonly OfferPopupHeader _header = new("PET MONTHLY CARD", UIColor.Orange, "pet_card", "pet_egg", "pet_food", "pet_build_token") { LocalScale = new(0.86f) };
    /// <summary>
    /// The prefix ends with an open colour tag, so the time written after it is coloured and the
    /// words before it are not.
    /// </summary>
    private readonly Kit.Countdown _timeLeftText = new Kit.Countdown($"{TimeLeftTextPrefix}<color=#FFE14D>", 42) { HasSmallCapitals = true }.At(0, 1166, Width, 70);

    public PetMonthlyCardDialog()
        : base("PET PERKS", UIColor.Purple, Width + 80, 1566)
    {
        Window.Body.Add(new Kit.Showcase(Width, 414, UIColor.Purple).At(0, 24, Width, 414)).Add(_header);
        Window.Body.AddChildren(new Kit.Panel("pill").CenterAt(Width / 2, 1201, 480, 72), _timeLeftText, PriceButton);
        string icons = string.Join(" ", new[] { CurrencyType.PetEgg, CurrencyType.PetFood, CurrencyType.PetBuildToken }.Select(static currency => currency.InlineIcon()));
        string higher = $" higher!\n{icons.SizeByPercentage(190)}";
        AddBenefit(0, "paw", $"When the {"Pet Monthly Card".Color(Kit.Gold)} is active, an extra pet slot is unlocked!");
        AddBenefit(1, "shop", "Daily pet shop rewards are " + Times(PetsManager.Instance.ShopConfig.MonthlyCardPetsRwRewardMultiplier) + higher);
        AddBenefit(2, "tower", "Tower rewards are " + Times(TowerConfig.Current.PetMonthlyCardRewardMultiplier) + higher);
        PriceButton.Product = PurchaseFlow.GetProduct(PetMonthlyCardController.ProductId);
        // Subscribed here and not in Init, so that opening the dialog again doesn't add a second
        // handler.
        PetShortcuts.Card.OnPetMonthlyCardStatusChanged += OnCardStatusChanged;
    }

    public IAPPriceButton PriceButton { get; } = new IAPPriceButton(60).At(180, 1248, 500, 146);

    public override void Init()
    {
        base.Init();
        _header.Init();
        Refresh();
    }

    public override void Exit()
    {
        base.Exit();
        _header.Exit();
    }

    /// <summary>
    /// The invariant culture keeps the decimal point in every language: 1.5 becomes 1.5x.
    /// </summary>
    private static string Times(float multiplier) => string.Create(CultureInfo.InvariantCulture, $"{multiplier}x").Color(Kit.Gold);

    /// <summary>
    /// Rows are 238 apart, at 450, 688 and 926. The third ends at 1152, just above the time's pill,
    /// so a fourth wouldn't fit without moving what is below.
    /// </summary>
    private void AddBenefit(int index, string icon, string text) => Window.Body.Add(new Kit.Panel("panel_dark")
    {
        Children = [new Kit.Icon(icon, 150).CenterAt(116, RowHeight / 2 - 4), new Kit.Text(text, 40) { WordWrap = true }.Inset(214, 16, 30, 22)],
    }.At(0, RowsY + index * (RowHeight + 12), Width, RowHeight));

    private void OnCardStatusChanged(bool isActive)
    {
        // No Refresh is needed on this path, as the next Init does it.
        if (isActive)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.LevelComplete);
            Exit();
        }
        else
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        var card = PetShortcuts.Card;
        PriceButton.Active = !card.IsPetMonthlyCardActive;
        // The button ends at 1248 + 146 = 1394, within 1414. Without it the body can end at 1256,
        // below the pill.
        Window.BodyHeight = card.IsPetMonthlyCardActive ? 1256 : 1414;
        if (card.IsPetMonthlyCardActive)
        {
            _timeLeftText.CountFor(card.GetTimeLeftToExpireMonthlyCard());
        }
        else
        {
            // With no time running, the text states how long a card lasts. The constant prefix has
            // no colour tag, so the duration brings its own.
            _timeLeftText.Stop(TimeLeftTextPrefix + $"{PetsConfig.MonthlyCardActiveDurationInDays}d".Color(Kit.Gold));
        }
    }
}
