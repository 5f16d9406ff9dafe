namespace Zyrel;

public sealed partial class FootprintPooler
{
    /// <summary>One print on the ground.</summary>
    public sealed class Footprint
    {
        private const float ShortestFading = 0.1f;

        private readonly WorldGraphic? renderer;

        internal Footprint(SceneObject instance, FootprintInfo info)
        {
            Instance = instance;
            Instance.Name = info.footprintTag;
            renderer = instance.GetBelow<WorldGraphic>(withInactive: true);
            FadeSpeed = 1 / Math.Max(info.fadeOutDuration, ShortestFading);
            LeftRightOffset = info.leftRightOffset;
        }

        public SceneObject Instance { get; }
        public Transform Transform => Instance.Transform;
        public string Name => Instance.Name;
        public bool IsActive => Instance.Active;
        public float Alpha { get; private set; } = 1;
        public float FadeSpeed { get; }
        public float LeftRightOffset { get; }

        public void SetActive(bool isActive)
        {
            Instance.Active = isActive;
            Show(1);
        }

        /// <summary>Feet do not stand one before the other.</summary>
        public void ApplyLROffset(bool left) => Transform.Position += Transform.Right * (left ? -LeftRightOffset : LeftRightOffset);

        internal void Fade(float seconds)
        {
            Show(Alpha - FadeSpeed * seconds);
            if (Alpha < 0) SetActive(false);
        }

        private void Show(float alpha)
        {
            Alpha = alpha;
            renderer?.Color = renderer.Color.Fade(Math.Clamp(alpha, 0, 1));
        }
    }
}
