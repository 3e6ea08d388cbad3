/*
 * Lays the summoned cards out in a centred grid and builds one sequence that flies each of them
 * from the egg to its cell. CollectAnimation lists the cells first, so that pet, card and cell
 * share one index. The sequence goes back to the caller, which can complete or kill it.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Several summoned pets, whose cards fly from the egg into rows; the last one leaves first.</summary>
internal sealed class MultiplePetCollectContainer(Vector2 eggPosition) : Element
{
    private const float FlightSeconds = 0.2f, Stagger = 0.1f;
    private const int MaxRows = 3, RowLength = 3;

    private static readonly Vector2 _step = new(258, 372);

    private readonly List<PetCollectView> _views = [];

    public Sequence CollectAnimation(List<PetConfig> pets)
    {
        Active = true;
        var cells = GetCells(pets.Count).ToList();
        var sequence = Sequence.Of(this);
        _views.ShowItems(pets.Count, _ => Add(new PetCollectView()), (view, index) =>
        {
            // Later cards start earlier: of three, index 2 flies at 0.2 s, index 1 at 0.3 and
            // index 0 at 0.4. Each fade begins one Stagger before its flight, and the added
            // FlightSeconds keeps that time above zero.
            float start = FlightSeconds + Stagger * (pets.Count - 1 - index);
            view.Setup(pets[index]);
            sequence.Insert(start, view.SlideTo(cells[index], FlightSeconds).From(eggPosition).OnComplete(view.FadeInEffects))
                .Insert(start, view.ScaleTo(1, FlightSeconds).From(new Vector3(1.5f)))
                .Insert(start - Stagger, view.FadeTo(1, Stagger).From(0));
        });

        return sequence;
    }

    /// <summary>In centred rows of nearly equal length.</summary>
    private static IEnumerable<Vector2> GetCells(int count)
    {
        int rows = Math.Min((count + RowLength - 1) / RowLength, MaxRows);
        for (int row = 0; row < rows; row++)
        {
            int start = RowStart(row), length = RowStart(row + 1) - start;
            for (int i = 0; i < length; i++)
            {
                yield return new Vector2(i - (length - 1) / 2f, (rows - 1) / 2f - row) * _step;
            }
        }

        // Rounding the row starts spreads the remainder: ten pets give starts 0, 3, 7 and 10, so
        // rows of 3, 4 and 3.
        int RowStart(int row) => (int)MathF.Round((float)count * row / rows);
    }
}
