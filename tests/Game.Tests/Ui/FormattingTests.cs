using System.Globalization;
using Game.Core;
using Game.Extras;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class FormattingTests
{
    [Theory]
    [InlineData(999.4f, 0, false, "999")]
    [InlineData(1000, 0, false, "1K")]
    [InlineData(999.6f, 0, false, "1K")]
    [InlineData(999_999, 0, false, "1M")]
    [InlineData(1500, 1, false, "1.5K")]
    [InlineData(1500, 2, true, "1.50K")]
    [InlineData(2_500_000, 1, false, "2.5M")]
    [InlineData(1e18f, 0, false, "1000Q")]
    [InlineData(0, 2, true, "0.00")]
    [InlineData(-5000, 0, false, "-5000")]
    [InlineData(float.PositiveInfinity, 0, false, "Infinity")]
    public void AbbreviatesAmounts(float balance, int digits, bool isForced, string text) =>
        Assert.Equal($"x{text}!", BalanceFormatter.Format(balance, digits, isForced, "x", "!"));

    [Theory]
    [InlineData(999, "999")]
    [InlineData(12_340, "12.34K")]
    [InlineData(99_999, "100K")]
    [InlineData(123_456, "123.5K")]
    [InlineData(999_940, "999.9K")]
    [InlineData(999_960, "1M")]
    [InlineData(2_000_000, "2M")]
    public void LargerBalancesShowFewerDecimals(float balance, string text) => Assert.Equal(text, BalanceFormatter.FormatCurrency(balance));

    [Theory]
    [InlineData(7, "7")]
    [InlineData(999.4f, "999")]
    [InlineData(999.6f, "1K")]
    [InlineData(1234, "1.2K")]
    [InlineData(123_456, "123.5K")]
    [InlineData(25_000_000, "25M")]
    public void AbbreviatesTheNumbersOfARun(float value, string text)
    {
        Span<char> room = stackalloc char[16];
        Assert.Equal(text, room[..CompactNumber.Format(value, room)].ToString());
    }

    [Theory]
    [InlineData(12.5f, 0, "12")]
    [InlineData(1234, 1, "1.2K")]
    [InlineData(-1234, 1, "-1.2K")]
    [InlineData(7.25f, 1, "7.2")]
    public void RoundsBeforeAbbreviating(float balance, int digits, string text) =>
        Assert.Equal(text, BalanceFormatter.FormatWithRounding(balance, digits));

    [Theory]
    [InlineData(0.255f, StatModifierType.Percentage, "+25.5%")]
    [InlineData(23.456f, StatModifierType.Percentage, "+2.3K%")]
    [InlineData(2500, StatModifierType.Percentage, "+250K%")]
    [InlineData(12.34f, StatModifierType.Constant, "+12.3")]
    [InlineData(2.5f, StatModifierType.Multiplier, "+2.5")]
    [InlineData(1, StatModifierType.PlainText, "undefined")]
    [InlineData(0, StatModifierType.Constant, "undefined")]
    public void FormatsUpgradeValuesByModifierType(float value, StatModifierType type, string text) =>
        Assert.Equal(text, BalanceFormatter.FormatUpgradeValue(value, type, 1, undefinedUnderEqualZero: true, prefix: "+"));

    [Theory]
    [InlineData("USD", "$4.99")]
    [InlineData("CHF", "CHF4.99")]
    [InlineData(null, "4.99")]
    public void FormatsLocalPrices(string? code, string text)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(text, CurrencyUtils.GetLocalPrice(4.99f, code));
        CultureInfo.CurrentCulture = before;
    }
}
