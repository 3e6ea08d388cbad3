using Engine;
using Game.Screens;

namespace Game.Extras;

/// <summary>The multiplier wheel for screens that show and hide it as a whole and may set the result themselves.</summary>
public sealed class FortuneWheel : Element
{
    private readonly FortuneWheelV2 _wheel = new();

    public FortuneWheel()
    {
        Size = Add(_wheel).Size;
        Active = false;
        _wheel.OnMultiplierChanged += () => Multiplier = _wheel.Multiplier;
    }

    public float Multiplier { get; set; } = 1;

    public void Init()
    {
        Active = true;
        _wheel.Init();
    }

    public void StopRotate() => _wheel.StopRotation();

    public void Exit()
    {
        _wheel.Exit();
        Active = false;
    }

    public void SetMultiplier(int multiplier) => Multiplier = multiplier;
}
