namespace Game.Modes.Manor;

/// <summary>A house that a chain asks for always finds a plot, whatever else the player has built.</summary>
public sealed class ManorTaskCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
        from chain in ManorTaskSystem.Chains
        from task in chain
        where task.taskType == TaskTypeEnum.TheMaxLevelOfSpecialBuilding && !AlwaysFits(Rows<ManorBuildingGrade>.Get(task.taskCondition_1))
        select $"task_manor, row {task.taskID}: other houses can take every plot of house {task.taskCondition_1}";

    private static bool AlwaysFits(ManorBuildingGrade house)
    {
        var others = Rows<ManorBuildingGrade>.All.Where(grade => grade.Collection == house.Collection && grade != house);
        return others.Sum(grade => grade.MaxNum) < Rows<ManorCellConfig>.All.Count(cell => cell.CollectionID == house.Collection);
    }
}
