using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>A quest with its experience, its progress and one action: claim, reroll, or get premium.</summary>
public sealed class QuestCellView : Kit.Panel
{
    public const float Height = 164;

    private readonly Kit.Paragraph _name = new(size: 38) { WordWrap = false, Align = Anchor.Left };
    private readonly Kit.Icon _icon = new("xp", 96);
    private readonly Kit.Text _experience = new(size: 40);
    private readonly Kit.ProgressBar _bar = new(UIColor.Blue, size: 34);
    private readonly Kit.Button _premiumButton = new(UIColor.Orange, "crown".SpriteName(), 60) { Caption = "PREMIUM" };
    private readonly QuestRerollButton _rerollButton = new();
    private readonly Element _details;

    public QuestCellView()
        : base("row")
    {
        Size = new(0, Height);
        _details = new() { Anchor = Anchor.Fill, Children = [_icon.CenterAt(84, 66), _experience.CenterAt(84, 122, 150, 50), _name.At(168, 22, 520, 54), _bar.At(168, 86, 510, 52)] };
        Add(_details);
        ClaimButton.Clicked = () => TimelinePassManager.Instance.QuestManager.ClaimQuestReward(Quest, ClaimButton);
        _premiumButton.Clicked = static () => TimelinePassIAPPopup.Open("quests_tab");
        _rerollButton.Rerolled = () => Rerolled?.Invoke();
        foreach (var button in new Kit.Button[] { ClaimButton, _premiumButton, _rerollButton })
        {
            Add(button.At(700, 22, 206, 118));
        }
    }

    public Action? Rerolled { get; init; }

    public Quest Quest { get; private set; } = null!;

    public Kit.Button ClaimButton { get; } = new(UIColor.Green, "CLAIM", 48) { Children = { new Kit.Shine() } };

    public QuestCellView Init(Quest quest)
    {
        bool isCompleted = quest.Status == QuestStatus.Completed;
        (Quest, _rerollButton.Quest, _name.Text) = (quest, quest, quest.Info.Name);
        _experience.Text = $"+{TimelinePassManager.Instance.GetExperience(quest)}";
        (_bar.Progress, _bar.Text) = (quest.Progress, $"{quest.CurrentValue}/{MathF.Round(quest.TargetValue)}");
        _bar.ColorVariant = isCompleted ? UIColor.Green : UIColor.Blue;
        _icon.SetSprite(GetIcon(quest.Info));
        (Sprite, _details.Alpha) = (Assets.Get<Sprite>(quest.IsPremium ? "row_gold" : "row"), quest.IsLocked ? 0.5f : 1);
        (ClaimButton.Active, _premiumButton.Active, _rerollButton.Active) = (quest.IsClaimable, quest.IsLocked, !isCompleted && !quest.IsLocked);
        _rerollButton.Init();
        return this;
    }

    private static Sprite GetIcon(QuestInfo info) =>
        ChampionsManager.Instance.Config.TryGetChampion(info.ChampionType, out var champion) ? champion.Sprite : Assets.Get<Sprite>("xp");
}
