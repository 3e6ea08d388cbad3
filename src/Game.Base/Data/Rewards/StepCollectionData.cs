/*
 * Gathers a track's steps with their claim status; AddStepData starts both rewards as Locked.
 */
namespace Game.Data;

public sealed class StepCollectionData
{
    public List<RewardStepData> StepDatas = [];

    public void AddStepData(int index, RewardStep step) => StepDatas.Add(new(index, step, StepStatus.Locked, StepStatus.Locked));

    public void Clear() => StepDatas.Clear();
}
