namespace Game.Meta;

/// <summary>The gala pass.</summary>
public sealed class UIGalaPassView : SeasonPassView
{
    protected override ISeasonPass Pass => Rules;

    private static GalaPassSystem Rules => GalaPassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        if (Pass.CurPassBundle == null)
        {
            var gala = Rows<GalaPassInfo>.All[0];
            Rules.Data.PassDatas[gala.Id] =
                new PassData { passId = gala.Id, closeTimestamp = TimeHelper.GetTimeStamp() + gala.Length() };
            Rules.HandlePass();
        }

        return null;
    }
}
