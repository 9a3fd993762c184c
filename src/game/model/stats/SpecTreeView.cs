namespace Zelk;

/// <summary>The tree of specialisations that a character can learn.</summary>
public sealed class SpecTreeView : DataAsset
{
    public SpecItem[] specs = [];

    public sealed class SpecItem
    {
        public CharacterStats.Perk perk;
        public Sprite? icon;

        /// <summary>What has to be learned first.</summary>
        public CharacterStats.Perk parentPerk;

        public int x;
        public int y;
    }
}

public sealed class SpecTreeViewRef : RefResource<SpecTreeView>;
