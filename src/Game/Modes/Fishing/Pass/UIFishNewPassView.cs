namespace Game.Modes.Fishing;

/// <summary>The fishing pass.</summary>
public sealed class UIFishNewPassView : GuidePassView
{
    private const int Host = 111;

    protected override GuidePass Pass => Rules.Pass;

    private static FishNewPassSystem Rules => FishNewPassSystem.GetInstance();

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_FISH_NEW_PASS_END.Listen(OpenScope, () => UICommonTools.ShowTips("钓鱼指南重置系统飘字"));
    }

    protected override void ShowHeader(EventHeader header) => header.Show("pass_fishing", "pass_fishing_desc", Host, () => Rules.LeftTime);

    protected override void MarkBought() => Rules.Data.IsVip = true;
}
