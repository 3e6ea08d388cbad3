/*
 * Fills a row from the current era's wall whenever Init is called: an icon for each layer, then
 * the card of the next era. Init sets BrokenLayers before ShowLayers, which reads it to choose
 * sprites and animation. Icons are kept and reused between calls.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>The layers of the wall as a row: the broken ones, the rest, and the era that waits behind them.</summary>
public sealed class BrokenLayersView : Element
{
    private const float Width = 900, Height = 150, StepSeconds = 0.06f, CardWidth = 150, CardHeight = 200, LargestStep = 96;

    private readonly List<Kit.Icon> _layers = [];
    private readonly EraCard _nextEra = new(CardWidth, CardHeight);

    public BrokenLayersView()
    {
        Size = new(Width, Height);
        Children = [new Kit.Plate("shade") { Pin = Pin.Fill }, _nextEra.Middle(Width - 84, Height / 2)];
    }

    /// <summary>How many layers are shown as broken.</summary>
    public int BrokenLayers { get; private set; }

    /// <summary>Eras without a wall show none.</summary>
    public void Init()
    {
        var config = GameplayRuntimeConfig.Instance;
        // A controller of another type, or none, gives an empty list, and the view hides itself
        // below.
        var layers = (config.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController)?.Layers ?? [];
        BrokenLayers = layers.Count(static layer => layer.IsAnyHexagonsKilled);
        Active = layers.Count > 0;
        if (!Active)
        {
            return;
        }

        ShowLayers(layers.Count);
        ShowNextEra(config);
    }

    private void ShowLayers(int count)
    {
        const float Room = Width - CardWidth - 60;
        // Room is 690, so up to 7 layers keep the full step of 96, while 10 get 69 each. Unused
        // room is halved to centre the row: 5 layers begin at 24 + 105 = 129.
        float step = MathF.Min(LargestStep, Room / count), left = 24 + (Room - step * count) / 2;
        // Runs to the larger count, to add missing icons and switch off those left from a longer
        // wall.
        for (int i = 0; i < Math.Max(count, _layers.Count); i++)
        {
            if (i == _layers.Count)
            {
                _layers.Add(Add(new Kit.Icon("hex_next")));
            }

            var layer = _layers[i];
            layer.Active = i < count;
            // Must precede Show, which keeps this height and takes the width from the sprite's
            // shape.
            layer.Size = new Vector2(0.89f, 1) * step;
            layer.Show(Assets.Get<Sprite>(i < BrokenLayers ? "hex_done" : "hex_next"));
            layer.Middle(left + step * (i + 0.5f), Height / 2);
            // Broken layers grow from 0, each 0.06 seconds after the one before; the others go
            // from 1 to 1 and stand still.
            layer.ScaleTo(1, 0.25f).From(i < BrokenLayers ? 0 : 1).Delay(i * StepSeconds).Ease(Ease.OutBack.Overshoot(3));
        }
    }

    private void ShowNextEra(GameplayRuntimeConfig config)
    {
        // The card is hidden when there is no era after the current one.
        _nextEra.Active = config.TryGetEraByOffset(1, out var next);
        if (next != null)
        {
            _nextEra.Show(next, config.GetCurrentEraGlobalIndex() + 1, place: 1);
        }
    }
}
