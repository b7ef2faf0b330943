/*
 * Shows a card for each constellation, and opens UICollectionInfoView on a tap. The cards are
 * drawn on opening and again when a hero's collection state changes or a hero is obtained, both
 * through ShowGroups.
 */
namespace Game.Growth;

/// <summary>The sky with all constellations.</summary>
public sealed class UICollectionView : UIBaseView<UICollectionComponents>
{
    protected override void OnLoadedFunction() => Ui.Attributes.Clicked.Add(UIPlayerAttributeMsgView.Show);

    protected override void OnOpenFunction()
    {
        ShowGroups();
        // Brings the sky back to its start, so the offset from the last visit is not kept.
        Ui.Sky.Offset = Vector2.Zero;
        Ui.Groups.Parent.Cascade();
        MSG_Collection_HeroState.Listen(OpenScope, ShowGroups);
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => ShowGroups());
    }

    [Jump(SystemIds.Collections)]
    internal static void Jump(object? args) => UIManagerExtension.GoTo<UICollectionView>();

    private void ShowGroups() => Ui.Groups.Show([.. Rows<CollectionGroupTableData>.All.OrderBy(group => group.Order)], ShowGroup);

    private static void ShowGroup(UICollectionComponents.Group row, CollectionGroupTableData group)
    {
        row.Root.Name = $"Group{group.id}";
        row.Card.Show(group);
        row.Card.Dot.Watch(() => SystemsManager.GetInstance().CollectionBuffSystem.CanCollectionRoleOnlyGroup(group.id));
        row.Card.Clicked.Set(() => UIManager.GetInstance().Open<UICollectionInfoView>(new UICollectionInfoModel(group.id)));
    }
}
