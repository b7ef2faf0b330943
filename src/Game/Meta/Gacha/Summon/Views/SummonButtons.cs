using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>What the paid summon buttons of the summon tab and of the result screen have in common.</summary>
public static class SummonButtons
{
    public static string CountText(int count) => Localization.Format("商店界面文字key09", count);

    public static void ShowSummon(this CostButton button, int propType, SummonType summonType)
    {
        var (count, price, currency) = GetSummonTimesAndPrice(summonType);
        button.Text = CountText(count);
        if (SummonSystem.GetInstance().IsFreeSummon(propType, summonType))
        {
            button.ShowText(Localization.Format("商店界面文字key15"));
        }
        else
        {
            button.Show(currency, price);
        }
    }
}
