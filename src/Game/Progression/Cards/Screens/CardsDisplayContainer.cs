using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The grid of the owned cards.</summary>
public sealed class CardsDisplayContainer : Element
{
    private const int Columns = 3;

    private readonly Kit.CardGrid<CardView> _grid;
    private readonly Kit.Text _totalCardsCollected = new(size: 44) { Align = Anchor.Left };
    private readonly List<CardData> _owned = [];
    private readonly int _total = Config.CardDatas.Count + Config.RarityAttributes.Sum(static rarity => rarity.FakeIncrease);

    public CardsDisplayContainer(Action<CardData> open)
    {
        _grid = new(Columns, new(Kit.Card.Width, Kit.Card.Height), () => CreateView(open), (view, index) => view.Init(_owned[index]));
        Children = [new Kit.Icon("cards", 70).CenterAt(70, 46), _totalCardsCollected.At(120, 14, 600, 64), _grid.Inset(0, 90, 0, 0)];
    }

    private static CardConfig Config => CardManager.Instance.CardConfig;

    public void Refresh()
    {
        _owned.Clear();
        foreach (var card in Config.CardDatas)
        {
            if (CardManager.Instance.SaveController.IsCardExists(card.CardKey))
            {
                _owned.Add(card);
            }
        }

        _totalCardsCollected.Text = RecurringText.Of($"{_owned.Count}/{_total}");
        _grid.Show(_owned.Count);
    }

    /// <summary>Scrolls to an owned card and returns its view.</summary>
    public CardView Reveal(CardData card) => _grid.Reveal(_owned.IndexOf(card))!;

    public void Pulse(List<CardData> cards) =>
        _grid.Cells.FindAll(view => view.CardData is { } card && cards.Contains(card)).ForEach(static view => view.PlayScaleUpTween());

    private CardView CreateView(Action<CardData> open)
    {
        var view = new CardView();
        view.Clicked += () => open(view.CardData!);
        return view;
    }
}
