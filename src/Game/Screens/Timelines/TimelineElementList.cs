/*
 * Lays out one card per era in a horizontal scroll view and turns the scroll position into a
 * focused index, from which LateUpdate sizes, shows and hides the cards. Setup comes first,
 * because it fills the cards and sets the count and current index that the other methods read.
 * InitStatic then locks the later eras for a row at rest, while InitAnimated also scrolls from the
 * first card to the current one and reveals it.
 */
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Screens;

/// <summary>A scrollable row of era cards. The card in the middle is the largest.</summary>
public sealed class TimelineElementList : Element
{
    private const float Width = 1080, Height = 700, Step = 380, SideScale = 0.6f;

    private readonly ScrollView _scrollRect = new() { Anchor = Anchor.Fill, Horizontal = true, Vertical = false };
    /// <summary>
    /// Grows to the longest row shown so far and is reused by later calls of Setup; cards at or
    /// beyond _count stay hidden.
    /// </summary>
    private readonly List<TimelinePanelElement> _timelinePanelElements = [];
    private int _currentIndex, _count;

    public TimelineElementList()
    {
        Size = new(Width, Height);
        Add(_scrollRect).Content = new Element { Anchor = Anchor.Left };
        _scrollRect.DragEnded += _ => SnapToNearestCard();
    }

    private Element Content => _scrollRect.Content;

    /// <summary>The card in the middle; fractional between two cards.</summary>
    private float FocusedIndex => _scrollRect.ScrollPosition.X * (_count - 1);

    public void Setup(int currentIndex, List<Era> eras)
    {
        _count = eras.Count;
        _currentIndex = Math.Min(currentIndex, _count - 1);
        // Leaves half a viewport on both sides of the outer cards, so that scroll positions 0 and
        // 1 centre the first and the last. With 6 eras the content is 1080 + 5 * 380 = 2980 wide
        // and card 5 sits at 2440, which is 540 from the end.
        Content.Size = new(Width + (_count - 1) * Step, Height);
        for (int i = 0; i < _count; i++)
        {
            if (i == _timelinePanelElements.Count)
            {
                _timelinePanelElements.Add(Content.Add(new TimelinePanelElement
                {
                    Anchor = Anchor.Left.WithCenterPivot(),
                    Position = new(Width / 2 + i * Step, 0),
                    Active = false,
                }));
            }

            _timelinePanelElements[i].SetEra(eras[i]);
        }

        FocusCurrentEraElement();
    }

    public void InitStatic()
    {
        for (int i = 0; i < _count; i++)
        {
            _timelinePanelElements[i].ToggleLock(i > _currentIndex);
        }
    }

    /// <param name="era">The completed era, whose difficulty decides how the new card appears.</param>
    public Tween InitAnimated(Era era, float animationDuration)
    {
        InitStatic();
        FocusFirstElement();
        return PlayUnlockAnimation(era, _currentIndex, animationDuration);
    }

    public void FocusFirstElement() => Focus(0);

    public void FocusCurrentEraElement() => Focus(_currentIndex);

    protected override void LateUpdate()
    {
        for (int i = 0; i < _timelinePanelElements.Count; i++)
        {
            float distance = MathF.Abs(i - FocusedIndex);
            // At 1.8 steps a card's centre is 684 from the middle and its scaled half width about
            // 136, so it lies outside the half viewport of 540.
            _timelinePanelElements[i].Active = i < _count && distance < 1.8f; // every active card renders a model
            // Halfway between two cards both have distance 0.5 and scale 0.8; from one step away
            // the scale stays at 0.6.
            _timelinePanelElements[i].LocalScale = new(float.Lerp(1, SideScale, MathF.Min(distance, 1)));
        }
    }

    private Tween PlayUnlockAnimation(Era era, int index, float duration)
    {
        var card = _timelinePanelElements[index];
        // Input is off while the row scrolls, so a drag can't compete with the animation; the
        // callback turns it on again.
        _scrollRect.HitTest = HitTestMode.None;
        _scrollRect.DoFocusOnItem(card, duration, Ease.OutQuad, () => _scrollRect.HitTest = HitTestMode.Block);
        era.EraDifficulty.PlayTimelineElementTween(card.EraBackgroundImage);
        card.PlayUnlock();
        return card.EraBackgroundImage.FadeTo(1, duration).From(0).Delay(0.2f);
    }

    private void Focus(int index)
    {
        // With no eras Setup leaves the current index at -1, which must not reach the card lookup.
        if (_count > 0)
        {
            _scrollRect.StopMotion();
            _scrollRect.FocusOnItem(_timelinePanelElements[index]);
        }
    }

    private void SnapToNearestCard() =>
        _scrollRect.DoFocusOnItem(_timelinePanelElements[Math.Clamp((int)MathF.Round(FocusedIndex), 0, _count - 1)], 0.25f, Ease.OutQuad);
}
