namespace Zyrel;

public sealed partial class ZyrelCrewBBSUI
{
    /// <summary>A face for each notice.</summary>
    public sealed class SideBar
    {
        private int currentIndex = -1;

        public SceneObject layout;
        public Template templateBtn;

        internal List<ZyrelCrewBBSAvatarIcon> buttons { get; } = [];

        public ZyrelCrewBBSAvatarIcon AddButton(Sprite? avatar)
        {
            var button = templateBtn.Make<ZyrelCrewBBSAvatarIcon>(layout);
            (button.roleImage.Sprite, button.roleImage.Enabled) = (avatar, avatar is not null);
            buttons.Add(button);
            return button;
        }

        /// <summary>However many there are, they end above the way back.</summary>
        public void Fit()
        {
            var scale = Math.Min(1, layout.Rect!.Height / buttons.Sum(static button => button.Object.Rect!.Height));
            layout.Rect.LocalScale = new(scale, scale, 1);
        }

        public void SetCurrentIndex(int index)
        {
            if (index == currentIndex) return;
            currentIndex = index;
            for (var i = 0; i < buttons.Count; i++) buttons[i].SetCurrent(i == index);
        }
    }
}
