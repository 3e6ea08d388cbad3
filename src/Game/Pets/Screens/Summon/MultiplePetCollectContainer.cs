using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Several summoned pets, whose cards fly from the egg into rows; the last one leaves first.</summary>
internal sealed class MultiplePetCollectContainer(Vector2 eggPosition) : Element
{
    private const float FlightSeconds = 0.2f, Stagger = 0.1f;

    private static readonly int[] _rowLengths = [3, 4, 3];
    private static readonly Vector2 _step = new(258, 372);

    private readonly List<PetCollectView> _views = [];

    public Sequence CollectAnimation(List<PetConfig> pets)
    {
        Active = true;
        var cells = _rowLengths.SelectMany(static (length, row) => Enumerable.Range(0, length).Select(i => new Vector2(i - (length - 1) / 2f, 1 - row) * _step)).ToList();
        var sequence = Sequence.Of(this);
        _views.ShowItems(Math.Min(pets.Count, cells.Count), _ => Add(new PetCollectView()), (view, index) =>
        {
            float start = FlightSeconds + Stagger * (pets.Count - 1 - index);
            view.Setup(pets[index]);
            sequence.Insert(start, view.SlideTo(cells[index], FlightSeconds).From(eggPosition).OnComplete(view.FadeInEffects))
                .Insert(start, view.ScaleTo(1, FlightSeconds).From(new Vector3(1.5f)))
                .Insert(start - Stagger, view.FadeTo(1, Stagger).From(0));
        });

        return sequence;
    }
}
