namespace Game.Meta;

/// <summary>The gala pass.</summary>
public sealed class UIGalaPassView : SeasonPassView
{
    protected override ISeasonPass Pass => Rules;

    private static GalaPassSystem Rules => GalaPassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        // The pass looks for its season as soon as it opens, and then not before the next minute.
        if (Pass.CurPassBundle == null)
        {
            var gala = Rows<GalaPassInfo>.All[0];
            Rules.Data.PassDatas[gala.Id] =
                new PassData { passId = gala.Id, closeTimestamp = TimeHelper.GetTimeStamp() + gala.Length() };
        }

        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        return null;
    }
}
