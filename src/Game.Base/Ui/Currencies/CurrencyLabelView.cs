/*
 * Draws a pill with a currency icon and an amount, mirrored for the left or right side of the
 * screen. Setup sets the icon, the side and an optional formatter; SetValue then writes the amount
 * through that formatter or as a rounded-down number. Arriving particles aim at Icon, and their
 * owner calls PlayPunchTween for each arrival and CompletePunchTween before it hides the label.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Icon and amount of a currency, with the icon on the side nearer to the screen edge.</summary>
public sealed class CurrencyLabelView : Element
{
    /// <summary>
    /// IconOffset and the two TextAnchor values are fractions of the label's size; LabelOffsetX,
    /// IconHeight and TextShift are lengths.
    /// </summary>
    private const float IconOffset = 0.3f, LabelOffsetX = 25, TextAnchorOffsetX = -0.05f, TextAnchorOffsetY = 0.225f, IconHeight = 86, TextShift = 9;

    private readonly Element _iconSlot;
    private readonly Kit.Icon _currencyIcon;
    private readonly Kit.Text _currencyTextMesh;
    private Action<CurrencyLabelView, Label, float>? _setValueDelegate;
    private Tween _punchIconTween;

    public CurrencyLabelView() => Children =
    [
        new Kit.Panel("pill") { Anchor = Anchor.Fill },
        _currencyTextMesh = new Kit.Text(size: 40) { TabularDigits = true },
        _iconSlot = new Element { Children = [_currencyIcon = new Kit.Icon("coin", IconHeight)] },
    ];

    /// <summary>Strength of the icon's punch when a particle arrives.</summary>
    public static Vector3 PunchScale => new(0.25f);

    public bool IsRightSide { get; private set; }

    /// <summary>The target of incoming particles.</summary>
    public Element Icon => _currencyIcon;

    public string Text => _currencyTextMesh.Text;

    /// <param name="formatter">Replaces the default formatting of the amount.</param>
    public void Setup(CurrencyType currencyType, bool isRightSide, Action<CurrencyLabelView, Label, float>? formatter = null) =>
        Setup(FindSprite(currencyType), isRightSide, formatter);

    /// <summary>
    /// A null sprite hides the icon but keeps its space in the layout. A null formatter brings back
    /// the default format, so a repeated Setup drops an earlier override.
    /// </summary>
    public void Setup(Sprite? sprite, bool isRightSide, Action<CurrencyLabelView, Label, float>? formatter = null)
    {
        _setValueDelegate = formatter;
        _currencyIcon.Active = sprite != null;
        if (sprite != null)
        {
            _currencyIcon.SetSprite(sprite);
        }

        RefreshAnchors(isRightSide);
    }

    public void SetValue(float value)
    {
        if (_setValueDelegate != null)
        {
            // The formatter gets the value unrounded and has to write the text itself.
            _setValueDelegate(this, _currencyTextMesh, value);
        }
        else
        {
            BalanceFormatter.WriteCurrency(_currencyTextMesh, MathF.Floor(value)); // a part of a coin buys nothing
        }
    }

    /// <summary>
    /// The shown text stays as it is until the next SetValue.
    /// </summary>
    public void OverrideSetValueDelegate(Action<CurrencyLabelView, Label, float>? formatter) => _setValueDelegate = formatter;

    public void PlayPunchTween()
    {
        // Finishing the running punch puts the icon back to its normal scale. Otherwise a particle
        // arriving within 0.4 s would start its punch from a scale in mid-animation, and the icon
        // could stay at the wrong size.
        _punchIconTween.Complete();
        _punchIconTween = _currencyIcon.Punch(TransformChannel.Scale, PunchScale, 0.4f);
    }

    public void CompletePunchTween() => _punchIconTween.Complete();

    /// <summary>The currency's icon, the same sprite that rich text shows inline.</summary>
    public static Sprite? FindSprite(CurrencyType currencyType) =>
        CurrencyManager.Instance.Currencies.TryGetValue(currencyType, out var currency) &&
        UIManager.Instance.EmojiDictionary.TryGetValue(currency.SpriteName, out var emoji)
            ? emoji.Sprite
            : null;

    private void RefreshAnchors(bool isRightSide)
    {
        const float Icon = IconOffset;
        const float X = TextAnchorOffsetX;
        const float Y = TextAnchorOffsetY;
        IsRightSide = isRightSide;
        if (isRightSide)
        {
            // The icon spans 0.7 to 1.15 of the width, so it sticks out past the right edge, and
            // by a tenth of the height above and below.
            Stretch(_iconSlot, 1 - Icon, -0.1f, 1 + Icon / 2, 1.1f);
            // The text spans 0.1 to 0.75 of the width. TextAnchorOffsetX is negative, which widens
            // the text by 0.05 on both sides and lets it reach slightly under the icon's slot.
            Stretch(_currencyTextMesh, Icon / 2 + X, Y, 1 - Icon - X, 1 - Y);
            // The inset on the icon's side makes room for the part that sticks out, and the shift
            // below moves the text away from the icon.
            this.Inset(0, 0, LabelOffsetX, 0);
            _currencyTextMesh.Position = new(-TextShift, 0);
        }
        else
        {
            // Mirror image of the other branch: the icon spans -0.15 to 0.3 and the text 0.25 to
            // 0.9. A change to one branch needs its counterpart here.
            Stretch(_iconSlot, -Icon / 2, -0.1f, Icon, 1.1f);
            Stretch(_currencyTextMesh, Icon + X, Y, 1 - Icon / 2 - X, 1 - Y);
            this.Inset(LabelOffsetX, 0, 0, 0);
            _currencyTextMesh.Position = new(TextShift, 0);
        }
    }

    /// <summary>
    /// Takes fractions of the parent's size. With an offset of 0 the element fills exactly the area
    /// between its anchors and grows with the label.
    /// </summary>
    private static void Stretch(Element element, float left, float bottom, float right, float top) =>
        element.WithAnchor(new(left, bottom), new(right, top)).WithOffset(0);
}
