using Engine;

namespace Game.Tools;

/// <summary>Mock-ups with invented numbers that show how finished screens should look.</summary>
internal sealed class SamplePages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("sample-home") { Progress = (1, 4, 7), Open = SampleHome.Open, SettleSeconds = 2 },
        new("sample-cards") { Standalone = () => new Canvas { Children = [new SampleCards()] } },
        new("sample-card") { Standalone = () => new Canvas { Children = [new SampleCards { OpenedCard = 1 }] }, Ready = GalleryPage.Shows<SampleCardDialog> },
    ];
}
