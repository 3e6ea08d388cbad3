using Engine;

namespace Game.Core;

/// <summary>Sets up the floating damage numbers.</summary>
public sealed class DamageNumbersManager : Singleton<DamageNumbersManager>
{
    private const string Glyphs = "0123456789.-+xKMBTQ";

    public void Init()
    {
        Font.Default.Measure(Glyphs); // rasterizes the glyphs now to avoid a hitch on the first hit
        FloatingTexts.Formatter = CompactNumber.Format;
    }
}
