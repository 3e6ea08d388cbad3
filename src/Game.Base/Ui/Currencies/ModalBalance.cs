using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A balance over the dimmed screen of an open modal. It lies exactly over the same balance of the screen behind, if that shows it.</summary>
public sealed class ModalBalance : CurrencyLabelsContainer
{
    private readonly CurrencyType _currency;

    public ModalBalance(CurrencyType currency)
        : base(inOneRow: true, horizontalOffset: HeaderLabel.Margin, labelWidth: HeaderLabel.LabelWidth)
    {
        _currency = currency;
        Setup([currency]);
    }

    public override void Init()
    {
        var behind = UIManager.Instance.CurrencyUIController.GetActiveLabel(_currency, out var screen);
        base.Init();
        if (behind != null && GetLabel(_currency) is { } label && label != behind)
        {
            var grid = (GridLayout)Layout!;
            screen!.Layout!.RebuildNow(); // it may have been shown in this frame
            grid.Cell = grid.Cell with { X = behind.Size.X };
            grid.RebuildNow();
            Position += (Parent!.ToLocal(behind.WorldPosition) - Parent.ToLocal(label.WorldPosition)).AsVector2();
        }
    }
}
