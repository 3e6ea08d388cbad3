using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>One quest on the results screen.</summary>
public sealed class QuestReadOnlyUIElement : Kit.Panel
{
    public const float Height = 108;

    private readonly Kit.Paragraph _name = new(size: 34) { WordWrap = false, Align = Anchor.Left };
    private readonly Kit.ProgressBar _bar = new(UIColor.Blue, size: 28);
    private readonly Kit.Paragraph _experience = new(size: 42) { WordWrap = false };

    public QuestReadOnlyUIElement()
        : base("row") => Children = [_name.At(28, 10, 620, 44), _bar.At(28, 54, 620, 40), _experience.At(664, 14, 216, 76)];

    public void Init(Quest quest)
    {
        bool isCompleted = quest.Status == QuestStatus.Completed;
        Active = true;
        Sprite = Assets.Get<Sprite>(isCompleted ? "row_gold" : "row");
        _name.Text = quest.Info.Name;
        _bar.Progress = quest.Progress;
        _bar.Text = $"{quest.CurrentValue} / {quest.TargetValue}";
        _bar.ColorVariant = isCompleted ? UIColor.Green : UIColor.Blue;
        _experience.Text = isCompleted ? "COMPLETED" : $"{"XpIcon".SpriteName()} {TimelinePassManager.Instance.GetExperience(quest)}";
    }
}
