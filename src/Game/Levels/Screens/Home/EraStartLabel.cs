using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Compares the crowd with the one that began the era before, until the first upgrade: upgrades start anew, so the power has just fallen.</summary>
internal sealed class EraStartLabel : Kit.Panel
{
    private const float LeastGain = 1.1f;

    private readonly Kit.Text _text = new(size: 42) { Anchor = Anchor.Fill, Size = new(-32, 0) };

    public EraStartLabel()
        : base("shade")
    {
        Size = new(720, 72);
        HitTest = HitTestMode.None;
        Active = false;
        Add(_text);
    }

    public void Compare(float power)
    {
        var progress = LevelData.Current;
        float gain = progress.LastStartPower > 0 ? power / progress.LastStartPower : 0;
        bool wasActive = Active;
        Active = gain >= LeastGain && !PlayerData.Current.HasBoughtUpgrades();
        if (Active)
        {
            var lastEra = UnclaimedRewards.GetCompletedEra(progress.eraIndex == 0 ? CompletedStage.Timeline : CompletedStage.Era);
            _text.Text = RecurringText.Of($"You start {RecurringText.Of($"x{gain:0.#}").Color(IdleStatsPanel.GainColor)} as strong as in {lastEra.EraName}!");
        }

        if (Active && !wasActive)
        {
            this.ScaleTo(1, 0.35f).From(0.4f).Ease(Ease.OutBack);
        }
    }
}
