using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>The rank's badge and XP bar. Gained XP flies to it and fills the bar on arrival.</summary>
public sealed class RankLabel : Kit.Pressable
{
    private const float FillSeconds = 0.2f, FlightSeconds = 0.6f;

    private static readonly HostEvent<Action<Vector3, float, bool>> _rankXpGained = new();

    private readonly RankSaveData _saveData;
    private readonly Kit.ProgressBar _xpSlider = new(UIColor.Orange);
    private readonly RankView _rankView = new(130);
    private float _currentDisplayXp;
    private int _currentDisplayLevel;
    private Tween _fill;

    public RankLabel(RankSaveData saveData)
    {
        _saveData = saveData;
        Size = new(440, 130);
        Color = Color.Clear;
        Clicked += static () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.SpecialOffer);
        Children = [_xpSlider.At(100, 38, 340, 56), _rankView.CenterAt(65, 65)];
    }

    /// <summary>Raised with the position where the XP was earned, the amount, and true if the position is on the canvas.</summary>
    public static event Action<Vector3, float, bool> OnRankXpGained { add => _rankXpGained.Add(value); remove => _rankXpGained.Remove(value); }

    private float RequiredXp => RankConfig.Current.GetRequiredXpToLevelUp(_currentDisplayLevel);

    /// <summary>Lets earned XP fly from a position on the canvas to the label.</summary>
    public static void Collect(Vector3 from, float xp) => _rankXpGained.Listeners?.Invoke(from, xp, true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnRankXpGained += EmitXpParticle;
        _currentDisplayLevel = _saveData.data.RankLevel;
        _currentDisplayXp = _saveData.data.RankXp;
        _rankView.SetLevel(_currentDisplayLevel);
        SetProgress(_currentDisplayXp / RequiredXp);
    }

    protected override void OnDisabled()
    {
        OnRankXpGained -= EmitXpParticle;
        _fill.Kill();
        base.OnDisabled();
    }

    private void EmitXpParticle(Vector3 position, float value, bool isUIElement)
    {
        if (value > 0)
        {
            var particle = Add(new Kit.Icon("xp", 70));
            particle.WorldPosition = isUIElement ? position : new(Camera.Main!.ToScreen(position), 0);
            particle.MoveTo(_rankView.WorldPosition, FlightSeconds).Ease(Ease.InQuad).OnComplete(() => OnParticleAttracted(particle, value));
        }
    }

    private void OnParticleAttracted(Element particle, float value)
    {
        particle.Destroy();
        _currentDisplayXp += value;
        _rankView.PunchRankIcon();
        RefreshUI();
    }

    /// <summary>Fills the bar once for every level gained, then up to the remaining XP.</summary>
    private void RefreshUI()
    {
        bool isBehind = _currentDisplayLevel < _saveData.data.RankLevel;
        float target = isBehind ? 1 : MathF.Max(0, _currentDisplayXp) / RequiredXp;
        _fill.Kill();
        _fill = Tween.To(this, static label => label._xpSlider.Progress, static (label, value) => label.SetProgress(value), target, FillSeconds);
        if (isBehind)
        {
            _fill.OnComplete(ShowNextLevel);
        }
    }

    private void ShowNextLevel()
    {
        _currentDisplayXp -= RequiredXp;
        _rankView.SetLevel(++_currentDisplayLevel);
        _rankView.PunchRankIcon();
        SetProgress(0);
        RefreshUI();
    }

    private void SetProgress(float progress)
    {
        _xpSlider.Progress = progress;
        _xpSlider.TextLabel.Write($"{(int)MathF.Round(_xpSlider.Progress * 100)}%");
    }
}
