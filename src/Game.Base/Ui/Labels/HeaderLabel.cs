using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The top row of a page: a title between the feature's currencies on the left and the main ones on the right.</summary>
public sealed class HeaderLabel : Element
{
    public const float Height = 138, Margin = 24, LabelWidth = 208;

    private const float NarrowLabelWidth = 178, MaxTitleWidth = 560, MinCentredWidth = 270;

    private readonly Kit.Title _headerText = new() { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, -76) };

    public HeaderLabel()
    {
        Anchor = Anchor.FillTop;
        Size = new(0, Height);
        HitTest = HitTestMode.None;
        Children = [_headerText, CurrencyLabelsContainerRight, CurrencyLabelsContainerLeft];
    }

    public CurrencyLabelsContainer CurrencyLabelsContainerRight { get; } = new(GridCorner.UpperRight, inOneRow: true, Margin, LabelWidth);

    public CurrencyLabelsContainer CurrencyLabelsContainerLeft { get; } = new(GridCorner.UpperLeft, inOneRow: true, Margin, LabelWidth);

    /// <summary>Each list starts at the screen's edge. There is room for two currencies on each side.</summary>
    public void Init(string title, ReadOnlySpan<CurrencyType> currenciesToDisplayRight, ReadOnlySpan<CurrencyType> currenciesToDisplayLeft)
    {
        OverrideHeaderText(title);
        ClearAllCurrencyLabels();
        CurrencyLabelsContainerRight.Setup(currenciesToDisplayRight);
        CurrencyLabelsContainerLeft.Setup(currenciesToDisplayLeft);
        CurrencyLabelsContainerRight.Init();
        CurrencyLabelsContainerLeft.Init();
        FitTitle();
    }

    public void Exit() => ClearAllCurrencyLabels();

    public void ClearAllCurrencyLabels()
    {
        CurrencyLabelsContainerRight.Clear();
        CurrencyLabelsContainerLeft.Clear();
        CurrencyLabelsContainerRight.Exit();
        CurrencyLabelsContainerLeft.Exit();
    }

    public void DisplayCurrency(CurrencyType currencyType)
    {
        CurrencyLabelsContainerLeft.AddCurrencyType(currencyType);
        FitTitle();
    }

    public void HideCurrency(CurrencyType currencyType)
    {
        CurrencyLabelsContainerLeft.RemoveCurrencyType(currencyType);
        FitTitle();
    }

    public CurrencyLabel? GetCurrencyLabel(CurrencyType currencyType) =>
        CurrencyLabelsContainerLeft.GetLabel(currencyType) ?? CurrencyLabelsContainerRight.GetLabel(currencyType);

    public void OverrideHeaderText(string text)
    {
        _headerText.Text = text;
        _headerText.Position = _headerText.Position with { Y = text.Contains('\n') ? -64 : -76 }; // a second line needs room above the tabs
    }

    private void FitTitle()
    {
        bool isCrowded = Math.Max(CurrencyLabelsContainerLeft.Count, CurrencyLabelsContainerRight.Count) > 1;
        float width = CurrencyLabelsContainerLeft.LabelWidth = CurrencyLabelsContainerRight.LabelWidth = isCrowded ? NarrowLabelWidth : LabelWidth;
        float left = Margin + CurrencyLabelsContainerLeft.Count * (width + 10);
        float right = Margin + CurrencyLabelsContainerRight.Count * (width + 10);
        float centred = Screen.Width - 2 * MathF.Max(left, right);

        // Where two currencies reach the middle, the title moves into the gap between both sides instead of shrinking to nothing.
        bool isCramped = centred < MinCentredWidth;
        _headerText.Position = _headerText.Position with { X = isCramped ? (left - right) / 2 : 0 };
        _headerText.Size = new(Math.Clamp(isCramped ? Screen.Width - left - right - 10 : centred, 160, MaxTitleWidth), 104);
    }
}
