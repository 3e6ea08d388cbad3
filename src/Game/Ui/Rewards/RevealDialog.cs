/*
 * Runs a sequence of full-screen reveal pages on one set of views that is refilled for each item.
 * Show stores the list and opens at index 0; ShowItem then fills the texts and colours, swaps the
 * model or icon and starts the entrance animation. From there a tap on the tap area goes through
 * Continue, which looks at that animation and at Index to choose between finishing, advancing and
 * closing. These steps share Index, _items and _entrance, so Show has to come before any tap.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Presents new pets, champions, cards or items on the whole screen, one per tap. Grants nothing itself.</summary>
public class RevealDialog : DialogBase
{
    private const float CenterY = 170, FadeSeconds = 0.15f;

    private readonly Button _tapArea;
    private readonly Element _details, _descriptionBox;
    private readonly Kit.Ribbon _ribbon;
    private readonly Kit.Glow _glow, _flash;
    private readonly Kit.Icon _icon;
    private readonly Kit.Text _name, _description, _counter;
    private readonly Kit.Tag _rarity;
    private Kit.Stage? _stage;
    private IReadOnlyList<RevealItem> _items = [];
    private Sequence _entrance;

    public RevealDialog()
        : this(new Kit.Page(), new Kit.Button(UIColor.Grey, "Skip") { Anchor = Anchor.BottomRight, Position = new(-40, 40), Size = new(220, 100) })
    {
    }

    /// <summary>
    /// Takes the page and the button as parameters because the base constructor needs both, and
    /// this body needs the same two again to add them.
    /// </summary>
    private RevealDialog(Kit.Page page, Button skipButton)
        : base(page, page, skipButton)
    {
        Add(page);
        Add(_tapArea = new Button { Anchor = Anchor.Fill, Color = Color.Clear, Clicked = Continue });
        Add(new Kit.Rays(2200, 0.35f) { Position = new(0, CenterY) });
        Add(_glow = new Kit.Glow(1300, 0.85f) { Position = new(0, CenterY) });
        Add(Subject = new Element { Position = new(0, CenterY), Size = new(800), HitTest = HitTestMode.None });
        Subject.Add(_icon = new Kit.Icon("star", 440));
        Add(new Kit.Sparkles(820, 760) { Position = new(0, CenterY) });
        Add(_flash = new Kit.Glow(2400, 0) { Position = new(0, CenterY) });
        Add(_ribbon = new Kit.Ribbon(UIColor.Blue, "", 92) { Position = new(0, 720), Size = new(920, 166) });
        Add(_details = new Element { Position = new(0, -400), HitTest = HitTestMode.None });
        _details.Add(_name = new Kit.Text(size: 120) { Position = new(0, 90), Size = new(980, 150) });
        _details.Add(_rarity = new Kit.Tag(UIColor.Blue, "", 44) { Position = new(0, -20) });
        _details.Add(_descriptionBox = new Kit.Panel("shade") { Position = new(0, -146), Size = new(860, 120) });
        _descriptionBox.Add(_description = new Kit.Text { WordWrap = true }.Inset(30, 8, 30, 8));
        Add(_counter = new Kit.Text(size: 40) { Position = new(0, -670), Size = new(400, 56), Color = Kit.PaleBlue });
        Add(new Kit.TapToContinue { Anchor = Anchor.Center, Position = new(0, -770) });
        Add(skipButton);
    }

    /// <summary>Raised when a page appears, with its index.</summary>
    public Action<int>? ItemShown { get; set; }

    public int Index { get; private set; }

    /// <summary>Covers the screen; a tap finishes the animation, shows the next item or closes the dialog.</summary>
    public Button TapArea => _tapArea;

    /// <summary>Parent of the model or icon, which pops in with each page. Subclasses add their own views here.</summary>
    protected Element Subject { get; }

    public void Show(params IReadOnlyList<RevealItem> items)
    {
        // An empty list opens nothing and keeps the earlier items, so ShowItem can rely on index
        // 0.
        if (items.Count > 0)
        {
            _items = items;
            Init();
            ShowItem(0);
        }
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, FadeSeconds).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, FadeSeconds));

    private void Continue()
    {
        // With two items, quick tapping takes four taps: finish page 0, show page 1, finish page
        // 1, close. Waiting for each animation to end leaves two.
        if (!_entrance.IsDone)
        {
            _entrance.Complete();
        }
        else if (Index + 1 < _items.Count)
        {
            ShowItem(Index + 1);
        }
        else
        {
            Exit();
        }
    }

    private void ShowItem(int index)
    {
        var item = _items[Index = index];
        _ribbon.Show(item.Rarity.UiColor, item.Headline);
        (_name.Text, _description.Text, _descriptionBox.Active) = (item.Name.ToUpperInvariant(), item.Description, item.Description != "");
        (_rarity.Text, _rarity.Sprite, _glow.Color) = (item.Rarity.Name.ToUpperInvariant(), item.Rarity.RarityLabelBackground, item.Rarity.Color);
        _counter.Text = _items.Count > 1 ? $"{index + 1} of {_items.Count}" : "";
        // Skip is offered only while pages remain: with 3 items it is there at index 0 and 1 and
        // gone at 2, where the next page turn would close the dialog anyway.
        ExitButton!.Active = index + 1 < _items.Count;
        ShowSubject(item);
        PlayEntrance();
        ItemShown?.Invoke(index);
    }

    private void ShowSubject(RevealItem item)
    {
        _icon.Active = item.Icon != null;
        // A page without an icon passes the sprite already there, which stays unseen because the
        // icon was just made inactive.
        _icon.SetSprite(item.Icon ?? _icon.Sprite!);
        if (item.Model != null)
        {
            // Built for the first model and then reused, so a dialog that shows only icons makes
            // no stage.
            _stage ??= Subject.Add(new Kit.Stage(860, 860));
            _stage.Pedestals[0].Show(item.Model);
        }

        _stage?.Active = item.Model != null;
    }

    private void PlayEntrance()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
        _entrance.Kill();
        // The four parts run side by side, apart from their delays. The details end last, at 0.3 +
        // 0.35 = 0.65 seconds, and until then a tap completes the animation instead of turning the
        // page.
        _entrance = Sequence.Of(this)
            .Append(Subject.ScaleTo(1, 0.5f).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(2.5f)))
            .Join(_flash.FadeTo(0, 0.5f).From(1))
            .Join(_ribbon.ScaleTo(1, 0.35f).From(Vector3.Zero).Ease(Ease.OutBack).Delay(0.15f))
            .Join(_details.ScaleTo(1, 0.35f).From(Vector3.Zero).Ease(Ease.OutBack).Delay(0.3f));
    }
}
