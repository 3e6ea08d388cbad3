using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>An info panel whose elements pop in one after another. The creator adds and places the elements and the button.</summary>
public sealed class GetStrongerInfoContainer(IReadOnlyList<Element> infoElements, Button exitButton) : Element
{
    private const float PopSeconds = 0.25f, FirstDelay = 0.25f, DelayStep = 0.05f;

    private readonly List<Tween> _tweens = [];

    public void Init()
    {
        Exit(); // a running pop-in would leave a partial scale to be taken for the full one
        exitButton.Clicked += Exit;
        Active = true;
        for (int i = 0; i < infoElements.Count; i++)
        {
            var element = infoElements[i];
            _tweens.Add(element.ScaleTo(element.LocalScale, PopSeconds).From(Vector3.Zero).Delay(FirstDelay + DelayStep * i).Ease(Ease.OutBack));
        }
    }

    public void Exit()
    {
        exitButton.Clicked -= Exit;
        _tweens.ForEach(static tween => tween.Complete());
        _tweens.Clear();
        Active = false;
    }
}
