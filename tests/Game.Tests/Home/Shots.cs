/// <summary>
/// Takes six pictures of the home screen in different states and saves them as PNG files in the
/// temporary folder; it asserts nothing. The steps run in one game and build on each other, from
/// the bare street through unlocked systems, lit entries and an open menu to the castle and map
/// pages.
/// </summary>
public class Shots : HomeTest
{
    [Fact]
    public void Take()
    {
        void Shot(string n) => Photo.Take().Save($"/tmp/home-{n}.png");
        MSG_TUTORIAL_EVENT.Post("1", ["101", "5"]); Game.Play(1.2);
        Shot("a");
        Unlock("1004", "132", "10045", "10044", "145", "10041", "10046", "119", "120", "121", "122", "101", "109", "134", "133", "142", "1001");
        RoleProxy.GetInstance().AddOneRole(101, false); RoleProxy.GetInstance().AddOneRole(102, false);
        // The team is loaded, extended and saved before the strip is told to refresh, so that
        // picture b shows the new member.
        ChooseRoleProxy.GetInstance().LoadFromRts(); ChooseRoleProxy.GetInstance().UIRoleIDs.Add(101); ChooseRoleProxy.GetInstance().SaveToRts();
        Main.RoleStrip.RefreshRoles();
        // The entries are picked by their place among the fakes, so the indexes below depend on
        // the order in which those are registered.
        var es = Views.GetPanelView<UISystemEntrancesView>().Entries.OfType<HomeFakes.Entry>().ToList();
        es[0].Lit = true; es[1].Seconds = 200000; es[4].Seconds = 4000; es[6].Lit = true; es[3].Prize = () => { };
        ((HomeFakes.Floor)HomeFeatures.GetInstance().Floors[4]).Lit = true;
        Game.Play(2);
        Shot("b");
        Tap("LeftSide/Fold");
        Tap("MenuButton");
        Shot("c");
        PressEscape();
        Tap("TabCastle/Face");
        Game.Play(2);
        Shot("d");
        Tap("TabBigMap/Face");
        var b = Views.GetPanelView<UIBigMapView>().Entries[2].Banner;
        b.ShowOpen("entry_pass", "2d 4h"); b.ShowRank("entry_vip", "12"); b.SetTrendStatus(UIBigMapBanner.TrendStatus.Rise);
        Game.Play(1);
        Shot("e");
        Tap("TabCastle/Face"); Views.GetPanelView<UICastleView>().Ui.List.Offset = new(0, 900); Shot("f");
    }
}
