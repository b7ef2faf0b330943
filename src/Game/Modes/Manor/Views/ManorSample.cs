/*
 * Opens the manor system, settles its state and storage, and then builds on some plots unless
 * buildings already exist. It returns the first square of the wanted kind with the piece standing
 * on it. The views call this from CreateSample, some of them only for the prepared state.
 */
namespace Game.Modes.Manor;

/// <summary>A manor with something on it, for looking at its screens.</summary>
public static class ManorSample
{
    public static UIManorSquareModel Square(ManorItemLogicType kind)
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Manor);
        ManorSystem.GetInstance().CheckActivityState();
        ManorTaskSystem.ActiveTask();
        var period = ManorProxy.CurrentStorageHelper;
        ManorMapSystem.CheckStorage();
        if (!ManorHelper.Buildings.Any())
        {
            var plots = period.ItemsOf(ManorItemLogicType.BaseBuilding).ToList();
            // Skips plots 3, 7 and so on, which leaves empty ones for the build view. The others
            // take grades 0, 1 and 2 of their constellation, which must therefore have that many.
            foreach (var (index, plot) in plots.Index().Where(each => each.Index % 4 != 3))
            {
                var grade = Rows<ManorBuildingGrade>.All.Where(each => each.Collection == plot.CollectionID).ElementAt(index % 4);
                ManorHelper.Build(plot, grade).SetBuilding(index + 3, index == 0 ? [RoleProxy.GetInstance().CurrentRoleID] : []);
            }

            var heroes = RoleTableDatas.GetInstance().RoleIDs.Take(ManorProxy.MaxRoleCount);
            ItemData[] team = [.. heroes.Select(id => new ItemData { ItemId = id, PropLevel = 30 })];
            period.UpdateChallengeTargetPlayerData(
                [new ManorPlayer { Uid = "1", NickName = Longest.NickName, RoleData = team, WinCoinNum = 12_000 }]);
        }

        var square = period.ItemsOf(kind).First();
        period.SetRolePos(square.Cell());
        // Makes the landing count as unused, so that views which ask for it offer their action.
        period.ClearAction();
        return new UIManorSquareModel(square);
    }
}
